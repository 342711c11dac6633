import type { ScreenProps } from '@/navigation/routes';
import { composeVostrinaUrl } from './browser/composeVostrinaUrl';
import { PageView } from './browser/PageView';
import { useOnClose } from './browser/useOnClose';

/** Shows a page as it is: all its links open in it, too. */
export function InAppBrowser({ route: { params } }: ScreenProps<'InAppBrowser'>) {
  useOnClose(params.onClose);
  return <PageView url={composeVostrinaUrl(params.url)} />;
}
