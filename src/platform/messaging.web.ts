import { deviceInfo } from './deviceInfo';
import type { Messaging } from './messaging';
import { outside } from './standIns.web';

export const messaging: Messaging = {
  getToken: async () => `push-token-of-${deviceInfo.uniqueId}`,
  onTokenRefresh: (listener) => outside.pushTokenChanged.subscribe(listener),
  onNotificationOpened: (listener) => outside.pushMessageOpened.subscribe(listener),
};
