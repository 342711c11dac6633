import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigationRef, push, resetTo } from '@/api/navigationService';
import { redactUrl } from '@/api/redactUrl';
import { cleverTap } from '@/platform/cleverTap';
import { setInitialUrl } from '@/store/coreSlice';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import type { Store, Target } from './LinkRow';
import type { Link } from './parseLink';

/** Adds a screen to the history. A pop-up screen replaces the pop-up that is in front. */
function show({ route, params }: Target) {
  if (!navigationRef.isReady()) return;
  const root = navigationRef.getRootState();
  if (navigationRef.getCurrentRoute()?.name === 'Splash') {
    resetTo('Home');
    // The splash screen would do this at its end, but it has just been closed.
    cleverTap.resumeInAppNotifications();
  } else if (root?.index && root.routeNames.includes(route)) {
    navigationRef.goBack();
  }
  push(route, params);
}

/** Takes the customer to a link's screen. */
export const navigateTo =
  (target: Target, { url }: Link) =>
  (dispatch: Store['dispatch'], getState: Store['getState']): void => {
    if (!getState().network.connectionInfo?.isInternetReachable) return;

    CrashlyticsService.log(`Navigate by url: ${redactUrl(url.href)}`);
    dispatch(setInitialUrl(null));
    dispatch(setSmartSearchVisibility(false));
    show(target);
  };
