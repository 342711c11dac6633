import type { ScreenProps } from '@/navigation/routes';
import { composeVostrinaUrl } from './browser/composeVostrinaUrl';
import { PageView } from './browser/PageView';
import { useOnClose } from './browser/useOnClose';

/** Shows a web page. All its links open in the same view, none of them in screens of the app. */
export function InAppBrowser({ route: { params } }: ScreenProps<'InAppBrowser'>) {
  useOnClose(params.onClose);
  return <PageView url={composeVostrinaUrl(params.url)} />;
}
