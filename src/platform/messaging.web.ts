import { deviceInfo } from './deviceInfo';
import type { Messaging } from './messaging';
import { standInState } from './standIns.web';

export const messaging: Messaging = {
  /** As on a phone, the part before the colon is the id of the app's installation. */
  getToken: async () => `${deviceInfo.uniqueId}:push-token`,
  onTokenRefresh: (listener) => standInState.pushTokenChanged.subscribe(listener),
  onNotificationOpened: (listener) => standInState.pushMessageOpened.subscribe(listener),
  getInitialNotification: async () => standInState.settings.initialPushMessage ?? null,
};
