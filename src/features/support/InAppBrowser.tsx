import type { ScreenProps } from '@/navigation/routes';
import { WebView } from '@/platform/WebView';
import { composeVostrinaUrl } from './browser/composeVostrinaUrl';
import { useOnClose } from './browser/useOnClose';

/** Shows a page as it is: all its links open in it, too. */
export function InAppBrowser({ route: { params } }: ScreenProps<'InAppBrowser'>) {
  useOnClose(params.onClose);
  return <WebView url={composeVostrinaUrl(params.url)} />;
}
