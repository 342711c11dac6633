import {
  checkAddressSuccess,
  clearUserInfo,
  receiveAddGarageCar,
  receiveDeleteGarageCar,
  receiveEditGarageCar,
  receiveGarageCars,
  updateProfileError,
} from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { syncCartSuccess } from '@/store/cartActions';
import {
  receiveCancelReasons,
  receiveDocumentsExport,
  receiveDocumentsGrid,
  receiveDocumentsGridTotal,
  receiveDownloadDocument,
  receiveErrorOrderTotals,
  receiveOrdersList,
  resetOrderInfoState,
  setCreatedOrder,
  setOrdersProcessingPayments,
} from '@/store/ordersActions';
import {
  payOrderByIdSuccess,
  resetPaymentProviders,
  resetPaymentState,
} from '@/store/paymentActions';
import {
  clearProductInfo,
  receivePartsSimpleList,
  receiveProductWishlistExist,
} from '@/store/productActions';
import { receiveGetWishlists } from '@/store/wishlistSlice';
import { forgetRequestedLink } from '../signInLink';
import { forgetRequests } from './forgetRequests';

/** Each also ends a wait for an answer that was given up. */
const clearingActions = () => [
  clearUserInfo(),
  updateProfileError(),
  receiveGarageCars([]),
  receiveAddGarageCar(),
  receiveEditGarageCar(),
  receiveDeleteGarageCar(),
  syncCartSuccess(),

  receiveOrdersList([], 0),
  receiveErrorOrderTotals(),
  resetOrderInfoState(),
  receiveCancelReasons([]),
  receiveDocumentsGrid([]),
  receiveDocumentsGridTotal(0),
  receiveDownloadDocument(),
  receiveDocumentsExport(),
  setCreatedOrder(null),
  setOrdersProcessingPayments({}),
  receivePartsSimpleList([]),
  resetPaymentProviders(),
  payOrderByIdSuccess(null),
  resetPaymentState(),

  receiveGetWishlists([]),
];

/**
 * Takes from the state whatever the next customer on this phone must not see. The cart stays: it
 * joins the cart of the account that signs in next.
 */
export const forgetCustomer = (): AppThunk => (dispatch, getState) => {
  forgetRequestedLink();
  dispatch(forgetRequests());
  clearingActions().forEach((action) => dispatch(action));
  const { user, product } = getState();
  if (user.pinInfoLoading) dispatch(checkAddressSuccess(user.pinInfo));
  // The part that was shown last may have a number that she has paid for.
  if (product.partInfo) dispatch(clearProductInfo());
  if (product.wishlistsPart !== null) {
    dispatch(receiveProductWishlistExist([], product.wishlistsPart));
  }
};
