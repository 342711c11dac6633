import { navigateByUrl } from '@/api/navigateByUrl';
import { clearRoutesFromHistory, getMainRoute } from '@/api/navigationService';
import { setHomePopupState, setInitialUrl } from '@/store/coreSlice';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { reportScreen } from './reportScreen';
import { requestNotifications } from './requestNotifications';
import { updateSupportButton } from './updateSupportButton';

/**
 * Reacts to each change of the screen: reports it, tidies the history, and opens the link that the app
 * was opened with. Create one for each run of the app.
 */
export function createScreenTracker(dispatch: AppDispatch, onNotificationsRefused: () => void) {
  let currentScreen: string | undefined;

  function followInitialUrl(_dispatch: AppDispatch, getState: () => RootState) {
    const url = getState().core.initialUrl;
    if (!url) return;
    // Clear the URL first: Android may close the activity but keep this state, and the next start must not
    // follow the same link again.
    dispatch(setInitialUrl(null));
    void dispatch(navigateByUrl({ url }));
  }

  function leave(previous: string | undefined, next: string) {
    if (previous === 'SuccessOrder') {
      // This checkout was opened from the header of SuccessOrder: keep it.
      const hasNewCart = next === 'Checkout';
      clearRoutesFromHistory(hasNewCart ? ['SuccessOrder'] : ['SuccessOrder', 'Checkout']);
    }
    if (previous === 'PreparedReturns') clearRoutesFromHistory(['PreparedReturns']);
  }

  function arriveAtHome(previous: string | undefined) {
    if (!previous || previous === 'Onboarding') {
      requestNotifications().then(
        (isRefused) => isRefused && onNotificationsRefused(),
        () => undefined,
      );
    }
    dispatch(followInitialUrl);
  }

  return {
    /** A pop-up screen only changes the support button. All else is about the main stack's screens. */
    onStateChange(): void {
      dispatch(updateSupportButton());
      const name = getMainRoute()?.name;
      const isStarting = name === 'Splash' && !currentScreen;
      if (!name || isStarting) return;

      const previous = currentScreen;
      currentScreen = name;
      const isNew = name !== previous;
      if (isNew) dispatch(reportScreen(name, previous));
      if (name === 'Home') {
        dispatch(setHomePopupState(previous === 'ServiceKits' || previous === 'Browser'));
      }
      if (isNew) leave(previous, name);
      if (isNew && name === 'Home') arriveAtHome(previous);
    },
  };
}
