import { FORCE_REFETCH } from '@/api/forceRefetch';
import { createSameScreenCheck } from '@/api/navigationService';
import { partApi } from '@/api/partApi';
import { isMasked } from '@/api/product/isMasked';
import { refetchQuery } from '@/api/refetchQuery';
import { userApi } from '@/features/account/userApi';
import type { AppThunk } from '@/store/AppThunk';
import type { ProductArgs } from '../page/loadProduct';

/** How long the pressed number stays visible before a spinner replaces the page. */
const PAUSE_MS = 500;

/** Refetches a part whose number is masked. Calls `onMasked` if it still is. */
export const refetchPart =
  ({ partId, pin }: ProductArgs, onMasked?: () => void): AppThunk =>
  (dispatch, getState) => {
    const isStillHere = createSameScreenCheck();
    const load = async () => {
      // Another part's page may have opened during the pause: don't replace that part in the store.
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
