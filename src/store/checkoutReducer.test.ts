/*
 * Checks how long the checkout state keeps an order that was just placed, and that only the
 * order's own outcome ends the wait for it in the cases tried here.
 */
import { sampleOrder } from '../../test/samples';
import { clearUserInfo } from './accountActions';
import { requestCartProducts } from './cartActions';
import { receiveErrorCreateOrder, receiveOrder, requestCreateOrder } from './checkoutActions';
import { checkoutReducer, initialState } from './checkoutReducer';

const order = sampleOrder([]);
const request = requestCreateOrder({ lines: [], sentAt: 1_800_000_000 });
/**
 * A finished placement, from which the cases below start.
 */
const placed = [request, receiveOrder(order)].reduce(checkoutReducer, initialState);

test('holds the order just placed', () => {
  expect(placed).toEqual({ ...initialState, createdOrder: order });
});

test.each([
  ['the cart is loaded', [requestCartProducts()]],
  ['the next order fails', [request, receiveErrorCreateOrder()]],
  ['the customer signs out', [clearUserInfo()]],
])('forgets the order once %s', (_case, actions) => {
  // Comparing with the whole initial state also shows that no loading flag is left behind.
  expect(actions.reduce(checkoutReducer, placed)).toEqual(initialState);
});

// The same action clears a placed order, but here one is still on its way.
test('loading the cart doesn’t end the wait for an order', () => {
  const placing = [request, requestCartProducts()];
  expect(placing.reduce(checkoutReducer, initialState).isFetching).toBe(true);
});
