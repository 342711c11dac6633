import {
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import CleverTap from 'clevertap-react-native';

export interface PushMessage {
  data?: Record<string, string | object>;
}

/** Push messages (Firebase Cloud Messaging). Each subscription answers how to end it. */
export interface Messaging {
  getToken(): Promise<string>;
  onTokenRefresh(listener: (token: string) => void): () => void;
  /** A message that the customer opened while the app was in the background. */
  onNotificationOpened(listener: (message: PushMessage) => void): () => void;
}

const service = getMessaging();

/** A CleverTap campaign arrives as bare data, which CleverTap turns into a notification. */
async function showCampaign({ data }: PushMessage): Promise<void> {
  if (data && 'wzrk_pn' in data) CleverTap.createNotification(data);
}

onMessage(service, showCampaign);
setBackgroundMessageHandler(service, showCampaign);

export const messaging: Messaging = {
  getToken: () => getToken(service),
  onTokenRefresh: (listener) => onTokenRefresh(service, listener),
  onNotificationOpened: (listener) => onNotificationOpenedApp(service, listener),
};
