import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import CleverTap from 'clevertap-react-native';

export interface PushMessage {
  messageId?: string;
  data?: Record<string, string | object>;
}

/** Push messages (Firebase Cloud Messaging). Each subscription answers how to end it. */
export interface Messaging {
  getToken(): Promise<string>;
  onTokenRefresh(listener: (token: string) => void): () => void;
  /** A message that the customer opened while the app was in the background. */
  onNotificationOpened(listener: (message: PushMessage) => void): () => void;
  /** The message that the customer opened the app with, or null. */
  getInitialNotification(): Promise<PushMessage | null>;
}

const service = getMessaging();

/** A CleverTap campaign arrives as bare data, which CleverTap turns into a notification. */
async function showCampaign({ data }: PushMessage): Promise<void> {
  if (data && 'wzrk_pn' in data) CleverTap.createNotification(data);
}

onMessage(service, showCampaign);
setBackgroundMessageHandler(service, showCampaign);

let hasStarted = false;

/** What was opened while the app ran. Firebase takes the last one for the one that opened the app. */
const openedLater = new Set<string>();
const isLater = (message: PushMessage | null) => openedLater.has(message?.messageId ?? '');

export const messaging: Messaging = {
  getToken: () => getToken(service),
  onTokenRefresh: (listener) => onTokenRefresh(service, listener),
  onNotificationOpened: (listener) =>
    onNotificationOpenedApp(service, (message) => {
      // On iOS the one that opens the app comes this way, too.
      if (hasStarted && message.messageId) openedLater.add(message.messageId);
      listener(message);
    }),
  async getInitialNotification() {
    hasStarted = true;
    const last = await getInitialNotification(service);
    if (!isLater(last)) return last;
    // Once it is told, the next answer is about the window that is open now.
    const own = await getInitialNotification(service);
    return isLater(own) ? null : own;
  },
};
