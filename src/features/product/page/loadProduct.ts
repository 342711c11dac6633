import { FORCE_REFETCH } from '@/api/forceRefetch';
import { partApi } from '@/api/partApi';
import { remoteConfig } from '@/platform/remoteConfig';
import type { AppThunk } from '@/store/AppThunk';
import { clearProductInfo } from '@/store/productActions';

export interface ProductArgs {
  partId: number;
  /** Where the offers are to be delivered. */
  pin?: number;
}

const { getPartInfo } = partApi.endpoints;

/** Clears the product state, and loads a part with its offers, fitting cars and wishlists. */
export const loadProduct =
  ({ partId, pin }: ProductArgs): AppThunk =>
  (dispatch) => {
    dispatch(clearProductInfo());
    void dispatch(getPartInfo.initiate({ id: partId, pin }, FORCE_REFETCH));
    remoteConfig.fetchAndActivate().catch(() => undefined);
  };
