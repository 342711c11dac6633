import { deviceInfo } from './deviceInfo';
import type { Messaging } from './messaging';
import { outside } from './standIns.web';

export const messaging: Messaging = {
  /** As on a phone, the app's installation stands before the colon. */
  getToken: async () => `${deviceInfo.uniqueId}:push-token`,
  onTokenRefresh: (listener) => outside.pushTokenChanged.subscribe(listener),
  onNotificationOpened: (listener) => outside.pushMessageOpened.subscribe(listener),
  getInitialNotification: async () => outside.settings.initialPushMessage ?? null,
};
