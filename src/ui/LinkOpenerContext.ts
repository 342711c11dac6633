import { createContext } from 'react';
import { Linking } from 'react-native';

function openWebsite(url: string) {
  if (/^https?:/i.test(url)) void Linking.openURL(url);
}

/** Opens the links in the server's texts. The app's root puts its link router here. */
export const LinkOpenerContext = createContext<(url: string) => void>(openWebsite);
