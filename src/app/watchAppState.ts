import { AppState, type AppStateStatus } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { userApi } from '@/features/account/userApi';
import { getUnreadMessagesCount } from '@/features/support/inboxThunks';
import type { AppThunk } from '@/store/AppThunk';
import { selectAccessToken } from '@/store/selectors';
import type { AppDispatch } from '@/store/store';

const LONG_ABSENCE_MS = 10 * 60 * 1000;

/** Refetches what may have changed on another device. Not the cart: its own screens load it. */
const refetchCustomer = (): AppThunk => (dispatch, getState) => {
  if (!selectAccessToken(getState())) return;
  void dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet: true }));
  void dispatch(refetchQuery(userApi.endpoints.getGarage, { isQuiet: true }));
  void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, { isQuiet: true }));
};

const refetchOnReturn =
  (absenceMs: number): AppThunk =>
  (dispatch, getState) => {
    if (!getState().network.connectionInfo?.isInternetReachable) return;
    void dispatch(getUnreadMessagesCount());
    if (absenceMs > LONG_ABSENCE_MS) dispatch(refetchCustomer());
  };

/** Refetches when the app comes back to the front, and notes each change of its state for crash reports. */
export function watchAppState(dispatch: AppDispatch): () => void {
  let leftAt = Date.now();
  const receive = (appState: AppStateStatus) => {
    CrashlyticsService.setAttribute('appState', appState);
    CrashlyticsService.log(`app_state_${appState}`);
    if (appState === 'active') dispatch(refetchOnReturn(Date.now() - leftAt));
    else leftAt = Date.now();
  };
  const subscription = AppState.addEventListener('change', receive);
  return () => subscription.remove();
}
