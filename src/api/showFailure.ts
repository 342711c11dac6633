import type { UnknownAction } from '@reduxjs/toolkit';
import { Messages } from '@/app/Messages';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import type { ApiFailure } from './records/ApiFailure';
import { failureOf, isGivenUp, type RequestError, type RequestFailure } from './RequestFailure';

/** Tells the customer of a failure in a short message at the foot of the screen. */
export const showFailure = ({ detail }: ApiFailure) =>
  showTimeoutAlert({ type: 'error', message: detail || Messages.requestError });

/** The same for the error that a request has settled with. Of one that was given up nobody is told. */
export const showError =
  (error?: RequestError): AppThunk =>
  (dispatch) => {
    if (!isGivenUp(error)) dispatch(showFailure(failureOf(error)));
  };

/** The reaction to a failed request that tells the customer and then records the failure. */
export const showFailureAnd =
  (record: (failure: ApiFailure) => UnknownAction) =>
  ({ data }: RequestFailure): AppThunk =>
  (dispatch) => {
    dispatch(showFailure(data));
    dispatch(record(data));
  };
