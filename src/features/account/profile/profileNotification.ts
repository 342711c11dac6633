import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { legacyFetchClient } from '@/api/legacyFetchClient';
import { markSignIn } from '@/api/markSignIn';
import { onApiError } from '@/api/onApiError';
import type { ApiFailure } from '@/api/records/ApiFailure';
import type { ProfileNotification } from '@/api/records/customer';
import { isApiFailure } from '@/api/RequestFailure';
import { MP_HOST } from '@/app/constants';
import { Messages } from '@/app/Messages';
import type { AppThunk } from '@/store/AppThunk';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { logout } from '../logout';

type Request = ReturnType<typeof legacyFetchClient.get | typeof legacyFetchClient.put>;

const ADDRESS = `${MP_HOST}/customer/profile/notification`;

/** A refusal has a status. Without an answer there is none. */
const describe = (reason: unknown): ApiFailure =>
  isApiFailure(reason) && reason.status
    ? reason
    : { name: 'FetchError', detail: Messages.requestError };

async function send(name: string, request: Request, dispatch: AppDispatch) {
  const isStillHers = markSignIn();
  CrashlyticsService.log(`${name}: start`);
  try {
    const answer = await fetch(ADDRESS, request);
    const preferences = await legacyFetchClient.checkStatus<ProfileNotification>(answer);
    CrashlyticsService.log(`${name}: success`);
    return preferences;
  } catch (reason) {
    const error = describe(reason);
    CrashlyticsService.log(`${name}: error status${error.status ?? ''}`);
    // A late refusal would end the sign-in of the next customer.
    if (error.status === 403 && isStillHers()) void dispatch(logout(true));
    dispatch(onApiError({ error, headers: request.headers, apiUrl: ADDRESS }));
    return error;
  }
}

/** Nothing comes back when the answer takes too long, and what went wrong when it is a refusal. */
const exchange =
  (
    name: string,
    toRequest: (state: RootState) => Request,
  ): AppThunk<Promise<ApiFailure | ProfileNotification | undefined>> =>
  (dispatch, getState) =>
    legacyFetchClient
      .timeoutPromise(send(name, toRequest(getState()), dispatch))
      .catch(() => undefined);

/** Asks on which ways the customer agrees to be written to. */
export const getProfileNotification = () =>
  exchange('getProfileNotification', (state) => legacyFetchClient.get(ADDRESS, state));

export const updateProfileNotification = (preferences: ProfileNotification) =>
  exchange('updateProfileNotification', (state) =>
    legacyFetchClient.put(ADDRESS, state, preferences),
  );
