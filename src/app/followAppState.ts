/*
 * Passes each change of the app's state to a thunk, which notes it for crash reports and, on a
 * return to the front, asks for the number of unread messages.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { getUnreadMessagesCount } from '@/features/support/inboxThunks';
import type { AppThunk } from '@/store/AppThunk';
import type { AppDispatch } from '@/store/store';

const receive =
  (appState: AppStateStatus): AppThunk =>
  (dispatch, getState) => {
    CrashlyticsService.setAttribute('appState', appState);
    CrashlyticsService.log(`app_state_${appState}`);
    // While the connection is still unknown this is undefined, which counts as offline: no request
    // is sent.
    const isOnline = getState().network.connectionInfo?.isInternetReachable;
    if (appState === 'active' && isOnline) void dispatch(getUnreadMessagesCount());
  };

/** Notices when the app comes to the front and when it leaves. */
export function followAppState(dispatch: AppDispatch): () => void {
  const subscription = AppState.addEventListener('change', (state) => dispatch(receive(state)));
  return () => subscription.remove();
}
