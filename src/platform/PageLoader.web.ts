import { localBackendUrl } from './localBackendUrl';
import { standInState } from './standIns.web';
import type { WebViewProps } from './WebView';

export interface WebPage {
  id: number;
  url: string;
  /** Null if the iframe loads the URL by itself: the links of such a page can't be intercepted. */
  html: string | null;
  isOutOfReach?: true;
}

const DEVELOPMENT_HOST = /^https?:\/\/([^/?#]+\.example)(?=[/?#]|$)\/?/;

/** The local backend's URL for a page of a development host; null for other sites. */
function findLocally(url: string): string | null {
  if (url.startsWith(localBackendUrl)) return url;
  return DEVELOPMENT_HOST.test(url)
    ? url.replace(DEVELOPMENT_HOST, `${localBackendUrl}/sites/$1/`)
    : null;
}

/** Gives an iframe what a phone's web view has: a history, and a check before each navigation. */
export class PageLoader {
  private listeners: Partial<WebViewProps> = {};
  private pages: WebPage[] = [];
  private loading: AbortController | null = null;
  private lastId = 0;
  /** The URL of the page that is loading or, otherwise, shown. */
  private currentUrl = '';

  constructor(private readonly show: (page: WebPage) => void) {}

  setListeners(listeners: Partial<WebViewProps>): void {
    this.listeners = listeners;
  }

  /** Loads a URL that the app has chosen, unless the URL is shown or being loaded already. */
  async open(url: string, headers?: Record<string, string>): Promise<void> {
    if (url !== this.currentUrl) await this.load(url, { headers });
  }

  private async load(url: string, request?: RequestInit): Promise<void> {
    this.loading?.abort();
    this.currentUrl = url;
    const loading = new AbortController();
    this.loading = loading;
    this.report('onLoadStart', url);
    const page = await this.fetchPage(url, { ...request, signal: loading.signal });
    if (this.loading !== loading) return;
    if (!page) {
      this.end();
      return;
    }
    // A reloaded page replaces its own entry in the history.
    if (page.url === this.pages.at(-1)?.url) this.pages.pop();
    this.pages.push(page);
    this.arrive(page);
  }

  private arrive(page: WebPage): void {
    this.show(page);
    this.end();
    this.report('onArrival', page.url);
  }

  /** Loads a URL that the page links to, unless the app refuses the URL. */
  async follow(url: string, request?: RequestInit): Promise<void> {
    if (this.allows(url)) await this.load(url, request);
  }

  goBack(): void {
    const page = this.pages.at(-2);
    if (!page) return;
    this.pages.pop();
    this.report('onLoadStart', page.url);
    this.arrive(page);
  }

  /** Reloads the shown page, or loads `firstUrl` if there is no page yet. */
  async reload(firstUrl: string, headers?: Record<string, string>): Promise<void> {
    await this.load(this.pages.at(-1)?.url ?? firstUrl, { headers });
  }

  stop(): void {
    if (!this.loading) return;
    this.loading.abort();
    this.end();
  }

  private allows(url: string): boolean {
    const isAllowed = this.listeners.allows?.(url) ?? true;
    return isAllowed && /^https?:/.test(url);
  }

  private end(): void {
    this.loading = null;
    this.currentUrl = this.pages.at(-1)?.url ?? '';
    if (this.currentUrl) this.report('onLoadEnd', this.currentUrl);
  }

  private createPage(page: Omit<WebPage, 'id'>): WebPage {
    this.lastId += 1;
    return { ...page, id: this.lastId };
  }

  private report(event: 'onLoadStart' | 'onLoadEnd' | 'onArrival', url: string): void {
    this.listeners[event]?.({ url, canGoBack: this.pages.length > 1 });
  }

  /** Null if the page redirects to a URL that the app refuses. */
  private async fetchPage(url: string, request: RequestInit): Promise<WebPage | null> {
    const localUrl = findLocally(url);
    if (!localUrl) return this.createPage({ url, html: null });
    try {
      const headers = { ...request.headers, 'Web-View-Session': standInState.webViewSession };
      const response = await fetch(localUrl, { ...request, headers });
      const location = response.headers.get('Web-View-Location');
      if (!location) return this.createPage({ url, html: await response.text() });
      return this.allows(location) ? this.fetchPage(location, { signal: request.signal }) : null;
    } catch {
      return this.createPage({ url, html: '', isOutOfReach: true });
    }
  }
}
