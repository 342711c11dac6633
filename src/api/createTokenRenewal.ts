import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { CleverTapService } from '@/analytics/CleverTapService';
import { auth } from '@/platform/auth';
import { receiveNewToken } from '@/store/accountActions';
import type { RootState } from '@/store/rootReducer';
import { signInExpired } from '@/store/signInExpired';
import { NO_TOKEN, TOKEN_FAILED, type BaseQueryError } from './BaseQueryError';
import { toExpiryText } from './toExpiryText';

type RenewalContext = Pick<BaseQueryApi, 'dispatch' | 'getState'>;

const MINUTE = 60_000;
const LEAST_MINUTES_LEFT = 5;
const TOKEN_MINUTES = 60;

function isRenewalDue({ user }: RootState): boolean {
  const { access_token, refreshTokenIsFetching, tokenExpires } = user;
  if (!access_token || refreshTokenIsFetching || !tokenExpires || !auth.currentUser) return false;
  const minutesLeft = Math.trunc((Date.parse(tokenExpires) - Date.now()) / MINUTE);
  // More time left than a token lives: the phone's clock was set back after the expiry was computed.
  return minutesLeft < LEAST_MINUTES_LEFT || minutesLeft > TOKEN_MINUTES;
}

function reportFailure(reason: { detail: string } | { error: string }) {
  // `mpBaseQuery` and `mpAxiosQuery` have just checked that the internet is reachable.
  CleverTapService.recordEvent('FB token update failed', { ...reason, isInternetAvailable: true });
}

async function renew({ dispatch, getState }: RenewalContext): Promise<BaseQueryError | undefined> {
  const getToken = () => (getState() as RootState).user.access_token;
  const oldToken = getToken();
  try {
    const result = await auth.currentUser?.getIdTokenResult(true);
    if (!result) {
      reportFailure({ detail: 'No refresh token' });
      return NO_TOKEN;
    }
    // A customer who has signed out meanwhile would be signed in again.
    if (getToken() === oldToken) {
      dispatch(receiveNewToken(result.token, 'Bearer', '', toExpiryText(result)));
    }
    return undefined;
  } catch (error) {
    reportFailure({ error: JSON.stringify(error) });
    // Firebase has dropped its user: the session was ended elsewhere, such as by a new password. After
    // a lost connection it keeps the user.
    if (!auth.currentUser && getToken() === oldToken) dispatch(signInExpired());
    return TOKEN_FAILED;
  }
}

/**
 * Creates a function to call before each request: it renews the token if that is about to expire. If the
 * renewal fails, it resolves to the error. Calls during a renewal wait for it, and resolve to no error
 * whatever its result. Each created function renews on its own, so two renewals may run at once.
 */
export function createTokenRenewal() {
  let running: ReturnType<typeof renew> | undefined;
  return async (context: RenewalContext): Promise<BaseQueryError | undefined> => {
    if (!isRenewalDue(context.getState() as RootState)) return undefined;
    if (running) {
      await running;
      return undefined;
    }
    running = renew(context).finally(() => {
      running = undefined;
    });
    return running;
  };
}
