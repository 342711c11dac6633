import type { UnknownAction } from '@reduxjs/toolkit';
import { Messages } from '@/config/Messages';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { toErrorBody, isAborted, type RequestError, type BaseQueryError } from './BaseQueryError';
import type { ApiErrorBody } from './records/ApiErrorBody';

/** Shows an error in a toast. */
export const showErrorBody = ({ detail }: ApiErrorBody) =>
  showTimeoutAlert({ type: 'error', message: detail || Messages.requestError });

/** Shows the error of a request in a toast, unless the request was aborted. */
export const showError =
  (error?: RequestError): AppThunk =>
  (dispatch) => {
    if (!isAborted(error)) dispatch(showErrorBody(toErrorBody(error)));
  };

/** Creates an `error` reaction for `followRequest`: shows a toast, then dispatches the given action. */
export const showErrorThen =
  (record: (failure: ApiErrorBody) => UnknownAction) =>
  ({ data }: BaseQueryError): AppThunk =>
  (dispatch) => {
    dispatch(showErrorBody(data));
    dispatch(record(data));
  };
