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

const RETURN_MS = 2000;

/** The last URL that `open` passed to the system. Android sends links to our own site back to the app. */
let handedOn = { url: '', at: 0 };

const isReturned = (url: string) => url === handedOn.url && Date.now() - handedOn.at < RETURN_MS;

/** On iOS this link ends Firebase's reCAPTCHA check of a phone number. Firebase receives it, too. */
const isFirebaseAuth = (url: string) => /^[^:]+:\/\/firebaseauth\//i.test(url);

export const links: Links = {
  getInitialUrl: () => Linking.getInitialURL(),
  onOpened(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      // The app has no screen for either, and would pass the URL to the system again, endlessly.
      if (!isReturned(url) && !isFirebaseAuth(url)) listener(url);
    });
    return () => subscription.remove();
  },
  async open(url) {
    handedOn = { url, at: Date.now() };
    await Linking.openURL(url);
  },
  openAppSettings: () => Linking.openSettings(),
};
