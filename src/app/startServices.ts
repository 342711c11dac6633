import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { FirebaseService } from '@/analytics/FirebaseService';
import { settings } from '@/config/settings';
import { loadInbox } from '@/features/support/inboxThunks';
import { cleverTap } from '@/platform/cleverTap';
import { deviceInfo } from '@/platform/deviceInfo';
import { messaging } from '@/platform/messaging';
import { remoteConfig } from '@/platform/remoteConfig';
import { setAppVersion, setBuildNumber } from '@/store/deviceActions';
import type { AppDispatch } from '@/store/store';

const INBOX_DELAY_MS = 100;

const isProduction = settings.ENV === 'production';

function startCleverTap() {
  // In-app messages would cover the splash screen and the onboarding, which resume them at their end.
  cleverTap.suspendInAppNotifications();
  cleverTap.setDebugLevel(isProduction ? 0 : 3);
  cleverTap.enableDeviceNetworkInfoReporting(true);
  cleverTap.initializeInbox();
  cleverTap.getId().then(
    (id) => FirebaseService.setUserProperty('ct_objectId', id),
    () => undefined,
  );
}

/** Starts analytics, campaigns and push notifications. Returns a function that removes the listener. */
export function startServices(dispatch: AppDispatch): () => void {
  void FirebaseService.setAnalyticsCollectionEnabled(true);
  void CrashlyticsService.setCrashlyticsCollectionEnabled(true);
  void FirebaseService.logEvent('app_open', { first_open: null });
  CrashlyticsService.setAttribute('client_id', deviceInfo.uniqueId);
  remoteConfig.setMinimumFetchInterval(isProduction ? 3_600_000 : 60_000);
  startCleverTap();

  dispatch(setAppVersion(deviceInfo.appVersion));
  // Not the build: support tickets report this field as the version.
  dispatch(setBuildNumber(deviceInfo.appVersion));
  setTimeout(() => dispatch(loadInbox()), INBOX_DELAY_MS);

  messaging.getToken().then(cleverTap.setPushToken, () => undefined);
  return messaging.onTokenRefresh(cleverTap.setPushToken);
}
