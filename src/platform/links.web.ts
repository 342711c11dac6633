import type { Links } from './links';
import { recorder } from './recorder.web';
import { standInState } from './standIns.web';

const OPENED_BY_BROWSERS = ['http:', 'https:', 'mailto:', 'tel:'];

/** The page's own URL isn't a deep link, but it can contain one as `?link=`. */
function readInitialUrl(): string | null {
  const query = new URLSearchParams(globalThis.location?.search);
  return standInState.settings.initialUrl ?? query.get('link');
}

export const links: Links = {
  getInitialUrl: async () => readInitialUrl(),
  onOpened: (listener) => standInState.linkOpened.subscribe(listener),
  async open(url) {
    recorder.record('links', 'open', url);
    if (!OPENED_BY_BROWSERS.includes(new URL(url).protocol))
      throw new Error('No app opens this URL');
    globalThis.open?.(url, '_blank', 'noopener');
  },
  openAppSettings: async () => recorder.record('links', 'openAppSettings'),
};
