import { isProcessingPaymentStatus, setOrderProcessingPayment } from './processingPayments';
import { createStore } from './store';

afterEach(() => jest.useRealTimers());

test('an order counts as being paid for five minutes', () => {
  const store = createStore();
  const isBeingPaid = (orderId: number) =>
    isProcessingPaymentStatus(orderId, store.getState().orders.processingPayments);

  jest.useFakeTimers({ now: 1_800_000_000_000 });
  store.dispatch(setOrderProcessingPayment(9));
  jest.advanceTimersByTime(299_000);
  store.dispatch(setOrderProcessingPayment(10));
  expect([9, 10, 11].map(isBeingPaid)).toEqual([true, true, false]);

  jest.advanceTimersByTime(1_000);
  expect([9, 10].map(isBeingPaid)).toEqual([false, true]);

  store.dispatch(setOrderProcessingPayment(10, true));
  expect(isBeingPaid(10)).toBe(false);
});
