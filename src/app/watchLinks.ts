import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { FirebaseService } from '@/analytics/FirebaseService';
import { navigateByUrl } from '@/api/navigateByUrl';
import { getMainRoute } from '@/api/navigationService';
import { redactUrl } from '@/api/redactUrl';
import { LINK_TRANSITION_MS } from '@/config/waits';
import { deferLink } from '@/navigation/deferLink';
import { getMessageUrl } from '@/platform/getMessageUrl';
import { links } from '@/platform/links';
import { messaging, type PushMessage } from '@/platform/messaging';
import { waitForPicker } from '@/platform/pickerWindow';
import { setNotificationTransition } from '@/store/coreSlice';
import type { AppDispatch } from '@/store/store';
import { isInUse } from './isInUse';

/** Links wait while these are open: Splash may refuse this app version, and Onboarding signs out. */
const STARTING_ROUTES = ['Splash', 'Onboarding'];

function isStarting(): boolean {
  const name = getMainRoute()?.name;
  return !name || STARTING_ROUTES.includes(name);
}

/** A link that arrives while the app starts waits for the home page, like the link that opened the app. */
function open(url: string, dispatch: AppDispatch) {
  if (isStarting()) void dispatch(deferLink(url));
  else void dispatch(navigateByUrl({ url }));
}

/** Gives open sheets time to close first: they would cover the link's screen. */
async function follow(url: string, dispatch: AppDispatch) {
  // A sheet can't close while the photo picker covers it on an iPhone.
  await waitForPicker();
  if (isStarting()) {
    open(url, dispatch);
    return;
  }
  dispatch(setNotificationTransition(true));
  setTimeout(() => {
    dispatch(setNotificationTransition(false));
    open(url, dispatch);
  }, LINK_TRANSITION_MS);
}

function followMessage(message: PushMessage, dispatch: AppDispatch) {
  const url = getMessageUrl(message);
  // A customer who is using the app isn't taken away from the screen.
  if (!url || isInUse()) return;
  CrashlyticsService.log(`Notification url: ${redactUrl(url)}`);
  void FirebaseService.logEvent('notification_opened', { url: redactUrl(url) });
  void follow(url, dispatch);
}

/** Follows the links and the push notifications that are opened while the app runs. */
export function watchLinks(dispatch: AppDispatch): () => void {
  const stops = [
    links.onOpened((url) => {
      CrashlyticsService.log(`App/handleOpenURL: ${redactUrl(url)}`);
      void follow(url, dispatch);
    }),
    messaging.onNotificationOpened((message) => {
      CrashlyticsService.log('App/onNotificationOpened');
      followMessage(message, dispatch);
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
