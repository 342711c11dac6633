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
  /** The body of the failed answer, as a rule. Without one nothing is done. */
  error: unknown;
  /** The endpoint or operation that failed. */
  name?: string;
  /** Only a signed-in customer may make the call. */
  private?: boolean;
  /** Tell the customer, in these words where they are given. */
  showAlert?: boolean | { title?: string; message?: string };
  /** The headers that were sent and where to, of requests past the request caches. */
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

/** The one place where a failed call to the backend turns into what the app does about it. */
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
    // A guest is refused because she is one.
    const isSignedIn = Boolean(getState().user.access_token);
    if (report.private && isSignedIn && failure.status === 403) {
      CleverTapService.recordEvent('Error', { name, apiUrl, error: JSON.stringify(failure) });
      dispatch(signInExpired());
    }
    if (failure.status === 406) {
      dispatch(receiveErrorAppStatus({ ...failure, status: 406 }));
      // The splash screen reads the refusal. Shown anew it would ask the backend again, without end.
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
