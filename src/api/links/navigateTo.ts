import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { setInitialUrl } from '@/store/coreSlice';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { navigationRef, push, resetTo } from '../navigationService';
import type { Store, Target } from './LinkRow';
import type { Link } from './parseLink';
import { toLogText } from './toLogText';

/** Adds a screen to the history. A pop-up takes the place of the one in front. */
function show({ route, params }: Target) {
  if (!navigationRef.isReady()) return;
  const root = navigationRef.getRootState();
  if (navigationRef.getCurrentRoute()?.name === 'Splash') resetTo('Home');
  else if (root?.index && root.routeNames.includes(route)) navigationRef.goBack();
  push(route, params);
}

/** Takes the customer to a link's screen. A link that the app was opened with is kept for later. */
export const navigateTo =
  (target: Target, { url, initial }: Link) =>
  (dispatch: Store['dispatch'], getState: Store['getState']): void => {
    if (initial) {
      dispatch(setInitialUrl(url.href));
      return;
    }
    if (!getState().network.connectionInfo?.isInternetReachable) return;

    CrashlyticsService.log(`Navigate by url: ${toLogText(url.href)}`);
    dispatch(setInitialUrl(null));
    dispatch(setSmartSearchVisibility(false));
    show(target);
  };
