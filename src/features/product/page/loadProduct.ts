import { FRESH_REQUEST } from '@/api/freshRequest';
import { partApi } from '@/api/partApi';
import { remoteConfig } from '@/platform/remoteConfig';
import type { AppThunk } from '@/store/AppThunk';
import { clearProductInfo } from '@/store/productActions';

export interface Visit {
  partId: number;
  /** Where the offers are to be delivered. */
  pin?: number;
}

const { getPartInfo } = partApi.endpoints;

/** Loads a part anew, and then all that belongs to it. */
export const loadProduct =
  ({ partId, pin }: Visit): AppThunk =>
  (dispatch) => {
    dispatch(clearProductInfo());
    void dispatch(getPartInfo.initiate({ id: partId, pin }, FRESH_REQUEST));
    remoteConfig.fetchAndActivate().catch(() => undefined);
  };
