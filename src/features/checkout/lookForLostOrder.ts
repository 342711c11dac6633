import { REHYDRATE } from 'redux-persist';
import { auth } from '@/platform/auth';
import { inTime } from '@/platform/inTime';
import { RECEIVE_ORDERS_LIST } from '@/store/actionTypes';
import type { AppThunk } from '@/store/AppThunk';
import { giveUpOrderAnswer, noteFoundOrder, tellOfFoundOrder } from '@/store/checkoutMessages';
import { startAppListening } from '@/store/listeners';
import { newestOrdersApi } from './newestOrdersApi';
import { recogniseOrder } from './recogniseOrder';

/** After that she is warned of an order without an answer. It may be found all the same. */
const PATIENCE_MS = 3000;

/** While an order is being placed its own answer may still come. */
const look =
  (...search: Parameters<typeof recogniseOrder>): AppThunk =>
  (dispatch, getState) => {
    if (!getState().checkout.isFetching) dispatch(recogniseOrder(...search));
  };

const lookAmongNewest = (): AppThunk<Promise<void>> => async (dispatch) => {
  await auth.authStateReady();
  const { getNewestOrders } = newestOrdersApi.endpoints;
  const { data } = await dispatch(getNewestOrders.initiate(undefined, { track: false }));
  if (data) dispatch(look(data.orders, tellOfFoundOrder));
};

/** Looks for an order whose answer was lost when the app starts, and whenever her orders are loaded. */
export function lookForLostOrder(): void {
  startAppListening({
    type: REHYDRATE,
    effect: async (_action, { dispatch, getState }) => {
      if (!getState().checkout.soughtOrder) return;
      await inTime(dispatch(lookAmongNewest()), PATIENCE_MS, undefined);
      const { isUnanswered, isFetching } = getState().checkout;
      if (isUnanswered && !isFetching) dispatch(giveUpOrderAnswer());
    },
  });
  startAppListening({
    type: RECEIVE_ORDERS_LIST,
    effect: (_action, { dispatch, getState }) => {
      const { orders, alert } = getState();
      // She may still be reading that nobody knows.
      dispatch(look(orders.orderList, alert.alertState ? tellOfFoundOrder : noteFoundOrder));
    },
  });
}
