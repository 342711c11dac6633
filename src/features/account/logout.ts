import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { BUILD_NUMBER } from '@/api/buildNumber';
import { Messages } from '@/config/Messages';
import { facebook } from '@/platform/facebook';
import { waitForPicker } from '@/platform/pickerWindow';
import { showAlert, showTimeoutAlert } from '@/store/alertSlice';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { startAppListening } from '@/store/listeners';
import { signInExpired } from '@/store/signInExpired';
import type { AppDispatch } from '@/store/store';
import { signOutGoogle } from './googleSession';
import { clearUserInfoForAnalytics } from './profile/setUserInfoForAnalytics';
import { safeSignOut } from './safeSignOut';
import { clearCustomerData } from './signOut/clearCustomerData';

const TYPE = 'user/logout';

/** Signs out of Firebase and clears the customer's data on this device, even if Firebase fails. */
async function signOut(dispatch: AppDispatch, tellCustomer: () => void) {
  try {
    await safeSignOut();
  } finally {
    dispatch(clearCustomerData());
    tellCustomer();
    CrashlyticsService.log('logout');
    clearUserInfoForAnalytics();
    facebook.logOut();
    signOutGoogle().catch(() => undefined);
  }
}

/** Signs the customer out: `isExpired` when the backend no longer accepts the sign-in. */
export const logout = createAppAsyncThunk(TYPE, (isExpired: boolean | undefined, { dispatch }) =>
  signOut(dispatch, () => {
    const { title, body } = Messages.sessionExpiredError;
    dispatch(
      isExpired
        ? showAlert({ alertHeader: title, alertMessage: body })
        : showTimeoutAlert({ type: 'warning', message: Messages.logOut }),
    );
    CleverTapService.recordEvent('Logout', {
      Platform: 'Mobile',
      Type: isExpired ? 'Auto' : 'Manual',
      build: BUILD_NUMBER,
    });
  }),
);

/** Signs out an administrator who is logged in as a customer on the website. */
export const logoutOnCidMismatch = createAppAsyncThunk(TYPE, (_none: void, { dispatch }) =>
  signOut(dispatch, () => {
    dispatch(
      showAlert({
        alertHeader: '',
        alertMessage:
          'You\'ve used the "Log in as user" function in the admin panel. You should sign in as your admin user on the website first if you want to access the mobile app using your admin user account.',
      }),
    );
  }),
);

/** The request layer can't import `logout` from a feature: it dispatches `signInExpired` instead. */
export const signOutWhenExpired = () =>
  startAppListening({
    actionCreator: signInExpired,
    effect: async (_action, { dispatch, unsubscribe, subscribe }) => {
      // Several requests may find the session expired at once.
      unsubscribe();
      // A sign-out removes screens. If the photo picker covers an open sheet of theirs, iOS would keep its empty
      // window, which takes every touch.
      await waitForPicker();
      await dispatch(logout(true));
      subscribe();
    },
  });
