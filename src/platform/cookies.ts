import { Networking } from 'react-native';

export interface Cookies {
  /** Empties the cookie store that the web views share with the app's requests. */
  clear(): Promise<void>;
}

export const cookies: Cookies = {
  clear: () => new Promise((resolve) => Networking.clearCookies(() => resolve())),
};
