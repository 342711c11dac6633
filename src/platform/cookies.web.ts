import type { Cookies } from './cookies';
import { createSessionId, standInState } from './standIns.web';

/** A session id replaces the web views' cookies. The app's own requests send none. */
export const cookies: Cookies = {
  async clear() {
    standInState.webViewSession = createSessionId();
  },
};
