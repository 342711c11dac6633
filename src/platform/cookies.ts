import { Networking } from 'react-native';

export interface Cookies {
  /** Deletes the cookies of the app's requests and, on Android, those of the web views. */
  clear(): Promise<void>;
}

export const cookies: Cookies = {
  clear: () => new Promise((resolve) => Networking.clearCookies(() => resolve())),
};
