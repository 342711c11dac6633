import type { WebViewProps } from '@/platform/WebView';
import { BrowserLoadingModal } from './BrowserLoadingModal';
import { PageView } from './PageView';
import type { Site } from './useWebsite';

interface Props extends Pick<WebViewProps, 'headers' | 'allows'> {
  site: Site;
  /** The app is about to open another page by itself: cover this one. */
  isRedirecting: boolean;
}

export const SiteView = ({ site, isRedirecting, ...props }: Props) => (
  <>
    <PageView {...site.webView} {...props} />
    <BrowserLoadingModal loading={isRedirecting} message="Redirecting..." />
  </>
);
