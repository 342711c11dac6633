import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { Messages } from '@/config/Messages';
import { showAlert as showAlertBox } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { receiveErrorAppStatus } from '@/store/coreSlice';
import { signInExpired } from '@/store/signInExpired';
import { isErrorBody } from './BaseQueryError';
import { getMainRoute, resetTo } from './navigationService';

export interface ApiErrorReport {
  /** Usually the body of the error response. If it is empty, nothing happens. */
  error: unknown;
  /** The endpoint or operation that failed. */
  name?: string;
  /** Only a signed-in customer may make the call. */
  private?: boolean;
  /** Show an alert, with this title and message if given. */
  showAlert?: boolean | { title?: string; message?: string };
  /**
   * The headers and the URL of the request, to report a 401. Only for requests outside RTK Query:
   * `apiErrorMiddleware` reports the others.
   */
  headers?: Record<string, string>;
  apiUrl?: string;
  sendDebugEvent?: boolean;
}

function recordCrash({ error, name, sendDebugEvent }: ApiErrorReport) {
  if (!name) return;
  if (typeof error === 'string') CrashlyticsService.recordError(new Error(error), name);
  if (!isErrorBody(error)) return;
  const { detail, title, code, message } = error;
  CrashlyticsService.recordError(new Error(detail || title || code || message), name);
  if (sendDebugEvent) CleverTapService.recordEvent(`${name} error`, { ...error });
}

/**
 * Handles every failed request to the backend. A 403 ends the session, but only if the request was private
 * and a customer is signed in. A 406 opens the splash screen.
 */
export const onApiError =
  (report: ApiErrorReport): AppThunk =>
  (dispatch, getState) => {
    const { error, name, apiUrl, headers, showAlert } = report;
    if (!error) return;
    const failure = isErrorBody(error) ? error : {};

    if (headers && failure.status === 401) {
      CleverTapService.set401Error({
        'X-Client-Id': headers['X-Client-Id'],
        'X-Date': headers['X-Date'],
        'X-Tar-Sign': headers['X-Tar-Sign'],
        detail: failure.detail,
        apiUrl,
      });
    }
    // A guest gets a 403 for any private request, and has no session to end.
    const isSignedIn = Boolean(getState().user.access_token);
    if (report.private && isSignedIn && failure.status === 403) {
      CleverTapService.recordEvent('Error', { name, apiUrl, error: JSON.stringify(failure) });
      dispatch(signInExpired());
    }
    if (failure.status === 406) {
      dispatch(receiveErrorAppStatus({ ...failure, status: 406 }));
      // The splash screen shows this error. Don't open it again: on each mount it requests the app's
      // status, which would fail with a 406 again, endlessly.
      if (getMainRoute()?.name !== 'Splash') resetTo('Splash');
    }
    recordCrash(report);
    if (showAlert) {
      const { title, message } = showAlert === true ? {} : showAlert;
      dispatch(
        showAlertBox({
          alertHeader: title || 'Error',
          alertMessage: message || failure.detail || Messages.requestError,
        }),
      );
    }
  };
