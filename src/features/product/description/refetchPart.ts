import { FORCE_REFETCH } from '@/api/forceRefetch';
import { createSameScreenCheck } from '@/api/navigationService';
import { partApi } from '@/api/partApi';
import { isMasked } from '@/api/product/isMasked';
import { refetchQuery } from '@/api/refetchQuery';
import { userApi } from '@/features/account/userApi';
import type { AppThunk } from '@/store/AppThunk';
import type { ProductArgs } from '../page/loadProduct';

/** Lets her see that the press had an effect before the page makes way for a spinner. */
const PAUSE_MS = 500;

/** Loads a part whose number was held back. `onMasked` is called if it still is. */
export const refetchPart =
  ({ partId, pin }: ProductArgs, onMasked?: () => void): AppThunk =>
  (dispatch, getState) => {
    const isStillHere = createSameScreenCheck();
    const load = async () => {
      // The store holds one part at a time: she may have come to the page of another one.
      if (getState().product.requestedProduct !== partId) return;
      const { getPartInfo } = partApi.endpoints;
      const { data } = await dispatch(getPartInfo.initiate({ id: partId, pin }, FORCE_REFETCH));
      if (isMasked(data?.number) && isStillHere()) onMasked?.();
    };
    setTimeout(() => void load(), PAUSE_MS);
    const { access_token, isFetching } = getState().user;
    if (access_token && !isFetching) {
      void dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet: true }));
    }
  };
