import type { UnknownAction } from '@reduxjs/toolkit';
import { Messages } from '@/config/Messages';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { toErrorBody, isAborted, type RequestError, type BaseQueryError } from './BaseQueryError';
import type { ApiErrorBody } from './records/ApiErrorBody';

/** Tells the customer of a failure in a short message at the foot of the screen. */
export const showErrorBody = ({ detail }: ApiErrorBody) =>
  showTimeoutAlert({ type: 'error', message: detail || Messages.requestError });

/** The same for the error that a request has settled with. Of one that was given up nobody is told. */
export const showError =
  (error?: RequestError): AppThunk =>
  (dispatch) => {
    if (!isAborted(error)) dispatch(showErrorBody(toErrorBody(error)));
  };

/** The reaction to a failed request that tells the customer and then records the failure. */
export const showErrorThen =
  (record: (failure: ApiErrorBody) => UnknownAction) =>
  ({ data }: BaseQueryError): AppThunk =>
  (dispatch) => {
    dispatch(showErrorBody(data));
    dispatch(record(data));
  };
