import { Linking } from 'react-native';

/** Links into the app and out of it. */
export interface Links {
  /** The link that the app was opened with, or null. */
  getInitialUrl(): Promise<string | null>;
  /** Reports the links that are opened while the app runs. Returns a function that removes the listener. */
  onOpened(listener: (url: string) => void): () => void;
  /** Hands a URL (a site, "tel:", "mailto:", another app) to the system; rejects when nothing opens it. */
  open(url: string): Promise<void>;
  /** The app's own page in the system settings. */
  openAppSettings(): Promise<void>;
}

/** Longer than Android takes to give a link back, and the app to follow it. */
const RETURN_MS = 2000;

let lastOpened = { url: '', at: 0 };

/** On iOS this link ends Firebase's reCAPTCHA check of a phone number. Firebase receives it, too. */
const isFirebaseAuth = (url: string) => /^[^:]+:\/\/firebaseauth\//i.test(url);

export const links: Links = {
  getInitialUrl: () => Linking.getInitialURL(),
  onOpened(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      if (!isFirebaseAuth(url)) listener(url);
    });
    return () => subscription.remove();
  },
  async open(url) {
    // Android gives links to the shop's website back to the app. If the app has no screen for a link, it
    // opens the link externally: without this check it would do so endlessly.
    if (url === lastOpened.url && Date.now() - lastOpened.at < RETURN_MS) return;
    await Linking.openURL(url);
    lastOpened = { url, at: Date.now() };
  },
  openAppSettings: () => Linking.openSettings(),
};
