/*
 * Starts a return from delivered units. One function maps a sales item, with its order and part,
 * to the candidate that the returns feature works with. The thunk then makes sure that there is a
 * profile, stops blocked customers with an alert, and subtracts what is already prepared before it
 * offers the rest.
 */
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { createSameScreenCheck, navigate } from '@/api/navigationService';
import type { OrderDetails, SalesItem } from '@/api/records/orders';
import type { PartSummary } from '@/api/records/parts';
import { Messages } from '@/config/Messages';
import { userApi } from '@/features/account/userApi';
import { getPreparedReturns, excludePrepared } from '@/features/returns/preparedReturns';
import { toStoredVideo, type ReturnCandidate } from '@/features/returns/ReturnsPackage';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';

/**
 * An item without able_return yields 0 returnable units. A packQty that is missing or 0 becomes 1.
 * Without a part, the slug and image stay undefined.
 */
export const transformToReturnsPackageItem = (
  item: SalesItem,
  { order_number, addresses }: OrderDetails,
  part?: PartSummary,
): ReturnCandidate => ({
  orderNumber: order_number,
  salesItemId: item.sales_item_id,
  canReturnQty: item.able_return ?? 0,
  packQty: item.packQty || 1,
  forwardShipment: item.forward_shipment_id,
  forwardShipmentVideo: toStoredVideo(item.forwardShipmentVideo),
  warehouseId: item.warehouse_id,
  warehouseName: item.warehouse_name,
  partId: item.part_id,
  partName: item.part_name,
  partNumber: item.number,
  brandName: item.brand_name,
  partSlug: part?.slug,
  partImage: part?.mainImagePath,
  price: item.price,
  deliveryPrice: item.delivery_price,
  serviceChargePrice: item.service_charge_price,
  address: addresses?.shipping,
});

/**
 * Calls `choose` with the delivered units that aren't in a prepared return yet. If there are none, opens the
 * prepared returns.
 */
export const prepareReturn =
  (
    delivered: ReturnCandidate[],
    choose: (items: ReturnCandidate[]) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Must be created before the await below, so that it refers to the screen where the return was
    // started.
    const isStillHere = createSameScreenCheck();
    const { getProfile } = userApi.endpoints;
    // The profile may have failed to load at the sign-in: request it again.
    const profile =
      getState().user.profile ??
      (await dispatch(getProfile.initiate(undefined, FORCE_REFETCH))).data;
    // The request may fail or the user may move on while it runs. In both cases nothing opens.
    if (!profile || !isStillHere()) return;
    if (profile.isBlockedRma) {
      dispatch(showAlert({ alertHeader: '', alertMessage: Messages.order.blockedRMA }));
      return;
    }
    // Looked up by the profile's id, so returns prepared by another customer don't count.
    const items = excludePrepared(delivered, getPreparedReturns(profile.id));
    if (items.length > 0) choose(items);
    else navigate('PreparedReturns');
  };
