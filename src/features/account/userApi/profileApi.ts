/*
 * Looks up, loads, changes and removes the customer's account, and loads the wallet balance. Each
 * endpoint hands its request to `followRequest` with reactions that update the user state, show
 * toasts and report to analytics. Loads and changes of the profile share the subject `profile`, so
 * that they can be ordered against each other. When the outcome of a change is uncertain, the
 * profile is reloaded quietly; after an uncertain removal, Firebase is asked first whether the
 * account still exists.
 */
import { CleverTapService } from '@/analytics/CleverTapService';
import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { CustomerProfile, WalletBalance } from '@/api/records/customer';
import { refetchQuery } from '@/api/refetchQuery';
import { showErrorBody, showErrorThen } from '@/api/showErrorBody';
import { Messages } from '@/config/Messages';
import { WALLET_TIMEOUT_MS } from '@/config/waits';
import { forgetPreparedReturns } from '@/features/returns/preparedReturns';
import { auth } from '@/platform/auth';
import {
  getProfileInfoAttempt,
  getProfileInfoError,
  getProfileInfoSuccess,
  receiveCheckEmail,
  receiveDeactivateAccount,
  receiveErrorAuth,
  receiveErrorCheckEmail,
  receiveErrorDeactivateAccount,
  updateProfileAttempt,
  updateProfileError,
  updateProfileSuccess,
} from '@/store/accountActions';
import { showTimeoutAlert, type TimeoutAlertParams } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { logout } from '../logout';
import { setUserInfoForAnalytics } from '../profile/setUserInfoForAnalytics';

interface ProfileOptions {
  /** The account was created just now. */
  isNewUser?: boolean;
  /** The profile is loaded because the customer signed in. */
  isLogin?: boolean;
  /** A background refresh: no loading state and no error message. */
  isQuiet?: boolean;
}

interface ProfileChange extends Partial<
  Pick<CustomerProfile, 'first_name' | 'last_name' | 'phone' | 'company_name'>
> {
  /**
   * Part of the request body and, once the backend has accepted it, also set in Firebase.
   */
  password?: string;
  /** Don't tell the customer that the change was saved. */
  skipMessage?: boolean;
}

/**
 * Chooses the toast for a saved change. `{ phone: '9847000002' }` gives the text about
 * verification if there was a number before and the plain text if not; together with a name it
 * counts as an ordinary change. `change` must come without `skipMessage`, which would count as a
 * second key.
 */
function describeSaved(change: ProfileChange, hadPhone: boolean): TimeoutAlertParams {
  const isPhoneAlone = change.phone && Object.keys(change).length === 1;
  if (!isPhoneAlone) return { type: 'warning', message: 'Profile info was saved' };
  if (!hadPhone) return { type: 'success', message: 'Profile info was saved' };
  return {
    type: 'success',
    message: 'Your phone number was verified successfully. Now you can use it to log in to tarvel',
  };
}

/**
 * `profileApi` is declared further down, which works because this runs only after the module has
 * been loaded.
 */
const loadProfile = (): AppThunk => (dispatch) =>
  void dispatch(refetchQuery(profileApi.endpoints.getProfile, { isQuiet: true }));

const leaveRemovedAccount = (): AppThunk => (dispatch, getState) => {
  // Read first, because the steps below end the session, and the id is still needed after them.
  const { profile } = getState().user;
  CleverTapService.recordEvent('account removed', { Platform: 'app' });
  dispatch(receiveDeactivateAccount());
  void dispatch(logout());
  // Prepared returns contain the customer's name, address and phone number.
  if (profile) forgetPreparedReturns(profile.id);
};

/** If the response doesn't tell whether the account was removed, Firebase does. */
const checkRemoval = (): AppThunk<Promise<void>> => async (dispatch) => {
  // A failed reload is ignored, because the decision rests on `currentUser` alone: if there is
  // still a user, the profile is refetched, otherwise the customer is signed out.
  await auth.reload().catch(() => undefined);
  if (auth.currentUser) dispatch(loadProfile());
  else dispatch(leaveRemovedAccount());
};

/**
 * Requests about the customer's profile. Their responses are also copied into the user state, which screens
 * read.
 */
export const profileApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** Whether an e-mail address or a phone number belongs to an account. */
    checkEmail: build.query<{ exists: boolean }, string>({
      // The encoding keeps characters with a meaning in URLs intact: `+91` becomes `%2B91`.
      query: (emailOrPhone) => `/customer/exists/${encodeURIComponent(emailOrPhone)}`,
      extraOptions: { needs: ['exists'] },
      onQueryStarted: (_emailOrPhone, request) =>
        followRequest(request, {
          name: 'checkEmail',
          success: ({ exists }) => receiveCheckEmail(exists),
          error:
            ({ data }) =>
            (dispatch) => {
              // The same reason goes to the toast and, as `authError`, to the form. An empty
              // `detail` is replaced with a general message there.
              dispatch(showErrorBody(data));
              dispatch(receiveErrorAuth(data.detail || Messages.requestError));
              dispatch(receiveErrorCheckEmail());
            },
        }),
    }),

    getProfile: build.query<CustomerProfile, ProfileOptions | void>({
      // The options don't change the request, only the reactions to it. They are still part of the
      // cache key, so `{ isLogin: true }` and no options have separate entries.
      query: () => '/customer/profile',
      extraOptions: { needs: ['id'] },
      onQueryStarted: (options, request) =>
        followRequest(request, {
          name: 'getProfile',
          attempt: getProfileInfoAttempt(),
          success: (profile) => (dispatch) => {
            dispatch(setUserInfoForAnalytics(profile, {}, options?.isNewUser));
            dispatch(getProfileInfoSuccess(profile));
            // Reported at sign-in only; refreshes and other loads skip it.
            if (options?.isLogin) {
              CleverTapService.setUserProperties({ isB2B: profile.b2b ? 'Yes' : 'No' });
            }
          },
          error: showErrorThen(getProfileInfoError),
          isQuiet: options?.isQuiet,
          subject: 'profile',
          private: true,
        }),
    }),

    updateProfile: build.mutation<CustomerProfile, ProfileChange>({
      // `skipMessage` is an instruction to the app and stays out of the body.
      query: ({ skipMessage: _skipMessage, ...body }) => ({
        url: '/customer/profile',
        method: 'PUT',
        body,
      }),
      extraOptions: { needs: ['id'] },
      onQueryStarted: ({ skipMessage, ...change }, request) =>
        followRequest(request, {
          name: 'updateProfile',
          subject: 'profile',
          attempt: updateProfileAttempt(),
          success: (profile) => (dispatch, getState) => {
            dispatch(updateProfileSuccess(profile));
            if (!skipMessage) {
              dispatch(showTimeoutAlert(describeSaved(change, Boolean(getState().user.phone))));
            }
            // Runs only after the backend has saved the change, so a refused change leaves the
            // Firebase password alone. It isn't awaited, and a rejection is caught so that it
            // doesn't surface as an unhandled one.
            if (change.password) auth.updatePassword(change.password).catch(() => undefined);
          },
          error: showErrorThen(updateProfileError),
          // The response is enough only if the change succeeded and is the newest. If it failed,
          // it may have been saved all the same, and if a newer request exists, this response may
          // be out of date. Both cases reload the profile.
          reload: (hasSucceeded, isNewest) =>
            hasSucceeded && isNewest ? undefined : loadProfile(),
          private: true,
        }),
    }),

    /** Deletes the account and signs the customer out. */
    removeProfile: build.mutation<unknown, void>({
      query: () => ({ url: '/customer/remove-account', method: 'POST', body: {} }),
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'removeProfile',
          success: leaveRemovedAccount,
          error: showErrorThen(receiveErrorDeactivateAccount),
          // After a success, `leaveRemovedAccount` has done everything. After a failure, the
          // account may still have been removed, so `checkRemoval` finds out.
          reload: (hasSucceeded) => (hasSucceeded ? undefined : checkRemoval()),
          private: true,
        }),
    }),

    getWalletBalance: build.query<WalletBalance, void>({
      query: () => '/crm/wallet/balance',
      extraOptions: { needs: ['totalBalance'], timeout: WALLET_TIMEOUT_MS },
      // There are no reactions that copy the balance to the user state, so callers read it from
      // the query result.
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'getWalletBalance', private: true }),
    }),
  }),
});
