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
 * Removes from a customer's prepared returns what can't be returned any more, and resolves to the rest. If
 * the request fails, the returns stay as they are, and the result is undefined.
 */
export const checkPreparedReturns =
  (customerId: number): AppThunk<Promise<ReturnsPackage[] | undefined>> =>
  async (dispatch) => {
    if (getPreparedReturns(customerId).length === 0) return [];
    const { getAbleForReturn } = returnsApi.endpoints;
    const { isSuccess, data, error } = await dispatch(refetchQuery(getAbleForReturn, undefined));
    if (!isSuccess) {
      const message = Messages.requestError;
      if (!isAborted(error)) dispatch(showTimeoutAlert({ type: 'warning', message }));
      return undefined;
    }
    // Read the packages again: they may have changed during the request.
    const { kept, hasRemoved } = revalidate(getPreparedReturns(customerId), data);
    tryToStore(() => changePreparedReturns(customerId, () => kept));
    if (hasRemoved) dispatch(showTimeoutAlert({ type: 'warning', message: REMOVED }));
    return kept;
  };
