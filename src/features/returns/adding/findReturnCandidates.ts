/*
 * Builds the list of items a customer can still add to a return. It fetches the returnable items,
 * takes out what is already prepared, then fetches the part summaries and merges each into its
 * item. The steps run in sequence, as each needs the result before it, and a failure at either
 * request ends the work with a toast.
 */
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { partApi } from '@/api/partApi';
import type { PartSummary } from '@/api/records/parts';
import type { ReturnableSalesItem } from '@/api/records/returns';
import { refetchQuery } from '@/api/refetchQuery';
import { showError } from '@/api/showErrorBody';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { excludePrepared } from '../preparedReturns';
import { returnsApi } from '../returnsApi';
import { toStoredVideo, type ReturnCandidate, type ReturnsPackage } from '../ReturnsPackage';

const toCandidate = (item: ReturnableSalesItem, part?: PartSummary): ReturnCandidate => {
  const { forwardShipmentVideo, shippingAddress, packQty, ...facts } = item;
  // A pack size of 0 or none becomes 1, so units count singly. A part without a summary still
  // becomes a candidate, with an empty slug and image.
  return {
    ...facts,
    packQty: packQty || 1,
    forwardShipmentVideo: toStoredVideo(forwardShipmentVideo),
    address: shippingAddress,
    partSlug: part?.slug ?? '',
    partImage: part?.mainImagePath ?? '',
  };
};

/**
 * Loads the items that can be returned and aren't in `packages`. If there are none, or if loading fails,
 * shows a toast and resolves to an empty array.
 */
export const findReturnCandidates =
  (packages: ReturnsPackage[]): AppThunk<Promise<ReturnCandidate[]>> =>
  async (dispatch) => {
    const { getAbleForReturn } = returnsApi.endpoints;
    const returnable = await dispatch(refetchQuery(getAbleForReturn, undefined));
    if (!returnable.isSuccess) {
      dispatch(showError(returnable.error));
      return [];
    }
    const items = excludePrepared(returnable.data, packages);
    if (items.length === 0) {
      const message = 'No items can be returned at the moment';
      dispatch(showTimeoutAlert({ type: 'warning', message }));
      return [];
    }
    const { getPartSummaries } = partApi.endpoints;
    // Two items of the same part need only one summary: part ids 7, 7 and 9 are requested as 7 and
    // 9.
    const ids = [...new Set(items.map(({ partId }) => partId))];
    const summaries = await dispatch(getPartSummaries.initiate(ids, FORCE_REFETCH));
    if (!summaries.isSuccess) {
      dispatch(showError(summaries.error));
      return [];
    }
    const parts = new Map(summaries.data.map((part) => [part.id, part]));
    return items.map((item) => toCandidate(item, parts.get(item.partId)));
  };
