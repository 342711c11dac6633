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

/** Push notifications (Firebase Cloud Messaging). Each `on…` returns a function that removes the listener. */
export interface Messaging {
  getToken(): Promise<string>;
  onTokenRefresh(listener: (token: string) => void): () => void;
  /** A message that the customer opened while the app was in the background. */
  onNotificationOpened(listener: (message: PushMessage) => void): () => void;
  /** The message that the customer opened the app with, or null. */
  getInitialNotification(): Promise<PushMessage | null>;
}

const service = getMessaging();

/** A CleverTap campaign arrives as a data-only message: CleverTap has to create the notification. */
async function showCampaign({ data }: PushMessage): Promise<void> {
  if (data && 'wzrk_pn' in data) CleverTap.createNotification(data);
}

onMessage(service, showCampaign);
setBackgroundMessageHandler(service, showCampaign);

let hasStarted = false;

/**
 * Ids of the notifications that were opened while the app ran. Firebase returns the last opened one from
 * `getInitialNotification`, even if it didn't start the app.
 */
const openedLater = new Set<string>();
const isLater = (message: PushMessage | null) => openedLater.has(message?.messageId ?? '');

export const messaging: Messaging = {
  getToken: () => getToken(service),
  onTokenRefresh: (listener) => onTokenRefresh(service, listener),
  onNotificationOpened: (listener) =>
    onNotificationOpenedApp(service, (message) => {
      // On iOS the notification that started the app is reported here, too: don't count it as opened later.
      if (hasStarted && message.messageId) openedLater.add(message.messageId);
      listener(message);
    }),
  async getInitialNotification() {
    hasStarted = true;
    const last = await getInitialNotification(service);
    if (!isLater(last)) return last;
    // Firebase returns each notification only once. On Android, the second call returns the one that opened
    // the current activity: a new activity can be opened while the app is still running.
    const own = await getInitialNotification(service);
    return isLater(own) ? null : own;
  },
};
