import type { Cookies } from './cookies';
import { createSessionId, standInState } from './standIns.web';

/** The app sends none; the web views' pages know a visitor by what stands for theirs. */
export const cookies: Cookies = {
  async clear() {
    standInState.webViewSession = createSessionId();
  },
};
