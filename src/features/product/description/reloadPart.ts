import { FRESH_REQUEST } from '@/api/freshRequest';
import { loadAnew } from '@/api/loadAnew';
import { markPlace } from '@/api/navigationService';
import { partApi } from '@/api/partApi';
import { isMasked } from '@/api/product/isMasked';
import { userApi } from '@/features/account/userApi';
import type { AppThunk } from '@/store/AppThunk';
import type { Visit } from '../page/loadProduct';

/** Lets her see that the press had an effect before the page makes way for a spinner. */
const PAUSE_MS = 500;

/** Loads a part whose number was held back. `onMasked` is called if it still is. */
export const reloadPart =
  ({ partId, pin }: Visit, onMasked?: () => void): AppThunk =>
  (dispatch, getState) => {
    const isStillHere = markPlace();
    const load = async () => {
      // The store holds one part at a time: she may have come to the page of another one.
      if (getState().product.requestedProduct !== partId) return;
      const { getPartInfo } = partApi.endpoints;
      const { data } = await dispatch(getPartInfo.initiate({ id: partId, pin }, FRESH_REQUEST));
      if (isMasked(data?.number) && isStillHere()) onMasked?.();
    };
    setTimeout(() => void load(), PAUSE_MS);
    const { access_token, isFetching } = getState().user;
    if (access_token && !isFetching) {
      void dispatch(loadAnew(userApi.endpoints.getProfile, { isQuiet: true }));
    }
  };
