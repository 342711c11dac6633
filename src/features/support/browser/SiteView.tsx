import { WebView, type WebViewProps } from '@/platform/WebView';
import { LoadingModal } from '@/ui/LoadingModal';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import type { Site } from './useSite';

interface Props extends Pick<WebViewProps, 'headers' | 'allows'> {
  site: Site;
  /** The app is about to go on from the page by itself. */
  isRedirecting: boolean;
}

export const SiteView = ({ site, isRedirecting, ...props }: Props) => (
  <>
    <WebView {...site.webView} {...props} loadingIndicator={<LoadingSpinner />} />
    <LoadingModal loading={isRedirecting} message="Redirecting..." />
  </>
);
