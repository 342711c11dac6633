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
import { logout } from '../logout';

const ADDRESS = `${MP_HOST}/customer/profile/notification`;

const renewToken = createTokenRenewal();

/** An error response has a status. Without a response there is none: use a general text. */
const describe = (reason: unknown): ApiErrorBody =>
  isErrorBody(reason) && reason.status
    ? reason
    : { name: 'FetchError', detail: Messages.requestError };

/** Preferences that the customer has never set may be missing. */
const toPreferences = (known: Partial<ProfileNotification> | null): ProfileNotification => ({
  email: Boolean(known?.email),
  sms: Boolean(known?.sms),
  whatsApp: Boolean(known?.whatsApp),
});

/** Loads the preferences, or saves those in `kept`. */
const send =
  (
    name: string,
    kept?: ProfileNotification,
  ): AppThunk<Promise<ApiErrorBody | ProfileNotification>> =>
  async (dispatch, getState) => {
    const isSameUser = createSameUserCheck();
    CrashlyticsService.log(`${name}: start`);
    const failure = await renewToken({ dispatch, getState });
    if (failure) return failure.data;
    const request = kept
      ? legacyFetchClient.put(ADDRESS, getState(), kept)
      : legacyFetchClient.get(ADDRESS, getState());
    try {
      const answer = await fetch(ADDRESS, request);
      // The response to a change needn't contain the preferences.
      const preferences =
        kept && answer.ok ? kept : toPreferences(await legacyFetchClient.checkStatus(answer));
      CrashlyticsService.log(`${name}: success`);
      return preferences;
    } catch (reason) {
      const error = describe(reason);
      CrashlyticsService.log(`${name}: error status${error.status ?? ''}`);
      // A late refusal would end the sign-in of the next customer.
      if (error.status === 403 && isSameUser()) void dispatch(logout(true));
      dispatch(onApiError({ error, headers: request.headers, apiUrl: ADDRESS }));
      return error;
    }
  };

/** Resolves to the preferences, to the body of an error, or to undefined on a time-out. */
const exchange =
  (
    ...request: Parameters<typeof send>
  ): AppThunk<Promise<ApiErrorBody | ProfileNotification | undefined>> =>
  (dispatch) =>
    legacyFetchClient.timeoutPromise(dispatch(send(...request))).catch(() => undefined);

/** Loads whether the customer has subscribed to e-mails, SMS and WhatsApp. */
export const getProfileNotification = () => exchange('getProfileNotification');

export const updateProfileNotification = (preferences: ProfileNotification) =>
  exchange('updateProfileNotification', preferences);
