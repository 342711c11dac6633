import type { Cookies } from './cookies';

/** The app sends none, and a page can't touch those of the sites that it embeds. */
export const cookies: Cookies = {
  clear: async () => undefined,
};
