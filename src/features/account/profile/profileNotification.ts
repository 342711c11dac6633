import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { isErrorBody } from '@/api/BaseQueryError';
import { createSameUserCheck } from '@/api/createSameUserCheck';
import { createTokenRenewal } from '@/api/createTokenRenewal';
import { legacyFetchClient } from '@/api/legacyFetchClient';
import { onApiError } from '@/api/onApiError';
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { ProfileNotification } from '@/api/records/customer';
import { MP_HOST } from '@/config/constants';
import { Messages } from '@/config/Messages';
import type { AppThunk } from '@/store/AppThunk';
import { signInExpired } from '@/store/signInExpired';

const PREFERENCES_URL = `${MP_HOST}/customer/profile/notification`;

const renewToken = createTokenRenewal();

/** The body of an error response has a status. Without a response there is no body: use a general text. */
const describe = (reason: unknown): ApiErrorBody =>
  isErrorBody(reason) && reason.status
    ? reason
    : { name: 'FetchError', detail: Messages.requestError };

/** Preferences that the customer has never set may be missing. */
const toPreferences = (saved: Partial<ProfileNotification> | null): ProfileNotification => ({
  email: Boolean(saved?.email),
  sms: Boolean(saved?.sms),
  whatsApp: Boolean(saved?.whatsApp),
});

/** Saves the preferences in `changed`; without that argument, loads them. */
const send =
  (
    name: string,
    changed?: ProfileNotification,
  ): AppThunk<Promise<ApiErrorBody | ProfileNotification>> =>
  async (dispatch, getState) => {
    const isSameUser = createSameUserCheck();
    CrashlyticsService.log(`${name}: start`);
    const failure = await renewToken({ dispatch, getState });
    if (failure) return failure.data;
    const request = changed
      ? legacyFetchClient.put(PREFERENCES_URL, getState(), changed)
      : legacyFetchClient.get(PREFERENCES_URL, getState());
    try {
      const response = await fetch(PREFERENCES_URL, request);
      // The response to a change needn't contain the preferences.
      const preferences =
        changed && response.ok
          ? changed
          : toPreferences(await legacyFetchClient.checkStatus(response));
      CrashlyticsService.log(`${name}: success`);
      return preferences;
    } catch (reason) {
      const error = describe(reason);
      CrashlyticsService.log(`${name}: error status${error.status ?? ''}`);
      // A 403 that arrives late must not sign the next customer out.
      if (error.status === 403 && isSameUser()) dispatch(signInExpired());
      dispatch(onApiError({ error, headers: request.headers, apiUrl: PREFERENCES_URL }));
      return error;
    }
  };

/** Resolves to the preferences, to the body of an error, or to undefined on a time-out. */
const sendWithTimeout =
  (
    ...request: Parameters<typeof send>
  ): AppThunk<Promise<ApiErrorBody | ProfileNotification | undefined>> =>
  (dispatch) =>
    legacyFetchClient.timeoutPromise(dispatch(send(...request))).catch(() => undefined);

/** Loads whether the customer has subscribed to e-mails, SMS and WhatsApp. */
export const getProfileNotification = () => sendWithTimeout('getProfileNotification');

export const updateProfileNotification = (preferences: ProfileNotification) =>
  sendWithTimeout('updateProfileNotification', preferences);
