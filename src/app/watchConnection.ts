import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { safeSignOut } from '@/features/account/safeSignOut';
import { auth } from '@/platform/auth';
import { cleverTap } from '@/platform/cleverTap';
import { network, type ConnectionInfo } from '@/platform/network';
import type { AppThunk } from '@/store/AppThunk';
import { setConnectionInfo } from '@/store/deviceActions';
import type { AppDispatch } from '@/store/store';

const toYesOrNo = (value: unknown) => (value ? 'Yes' : 'No');

function reportOnline({ type, details }: ConnectionInfo, hasAccessToken: boolean) {
  CrashlyticsService.setAttributes({
    connection: 'online',
    connectionType: type,
    hasAccessToken: toYesOrNo(hasAccessToken),
    cellularGeneration: details?.cellularGeneration || '-',
    isConnectionExpensive: toYesOrNo(details?.isConnectionExpensive),
  });
  cleverTap.enableDeviceNetworkInfoReporting(true);
}

function reportOffline() {
  CrashlyticsService.setAttributes({ connection: 'offline' });
  CrashlyticsService.log('app_offline');
  CleverTapService.recordEvent('Network status', { connection: 'offline' });
}

const receive =
  (connection: ConnectionInfo): AppThunk =>
  (dispatch, getState) => {
    if (connection.isInternetReachable) {
      const { access_token, isFetching } = getState().user;
      // Firebase may still have a session whose token the app has lost: end it. But during a sign-in, and
      // while the saved token is being restored (undefined), the token is still to come.
      const isLost = access_token === null && !isFetching;
      if (auth.currentUser && isLost) safeSignOut().catch(() => undefined);
      reportOnline(connection, Boolean(access_token));
    } else {
      reportOffline();
    }
    dispatch(setConnectionInfo(connection));
  };

/** Keeps the state of the connection up to date, for screens and for crash reports. */
export const watchConnection = (dispatch: AppDispatch): (() => void) =>
  network.subscribe((connection) => dispatch(receive(connection)));
