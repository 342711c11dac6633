import { Linking } from 'react-native';

/** Links into the app and out of it. */
export interface Links {
  /** The link that the app was opened with, or null. */
  getInitialUrl(): Promise<string | null>;
  /** A link that is opened while the app runs. Answers how to stop listening. */
  onOpened(listener: (url: string) => void): () => void;
  /** Hands a URL (a site, "tel:", "mailto:", another app) to the system; rejects when nothing opens it. */
  open(url: string): Promise<void>;
  /** The app's own page in the system settings. */
  openAppSettings(): Promise<void>;
}

export const links: Links = {
  getInitialUrl: () => Linking.getInitialURL(),
  onOpened(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  async open(url) {
    await Linking.openURL(url);
  },
  openAppSettings: () => Linking.openSettings(),
};
