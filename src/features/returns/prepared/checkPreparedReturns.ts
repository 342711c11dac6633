import { isAborted } from '@/api/BaseQueryError';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { changePreparedReturns, getPreparedReturns } from '../preparedReturns';
import { returnsApi } from '../returnsApi';
import type { ReturnsPackage } from '../ReturnsPackage';
import { revalidate } from './revalidate';
import { tryToStore } from './tryToStore';

const REMOVED = 'Some parts are no longer available for return, they were removed';

/**
 * Compares what a customer has prepared with what can be returned now, and gives what is left of it.
 * Without an answer the device stays as it is, and there is no result.
 */
export const checkPreparedReturns =
  (customerId: number): AppThunk<Promise<ReturnsPackage[] | undefined>> =>
  async (dispatch) => {
    if (getPreparedReturns(customerId).length === 0) return [];
    const { getAbleForReturn } = returnsApi.endpoints;
    // A failed request still hands on the answer before it.
    const { isSuccess, data, error } = await dispatch(refetchQuery(getAbleForReturn, undefined));
    if (!isSuccess) {
      const message = Messages.requestError;
      if (!isAborted(error)) dispatch(showTimeoutAlert({ type: 'warning', message }));
      return undefined;
    }
    // She may have changed them meanwhile.
    const { kept, hasRemoved } = revalidate(getPreparedReturns(customerId), data);
    tryToStore(() => changePreparedReturns(customerId, () => kept));
    if (hasRemoved) dispatch(showTimeoutAlert({ type: 'warning', message: REMOVED }));
    return kept;
  };
