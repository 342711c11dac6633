/*
 * Runs the returns endpoints against a fake backend with a real store. Each test first tells the
 * backend how to answer a path, then dispatches an endpoint and checks the store, the alert or the
 * requests that were made. `waitForRequests` is needed after a cancellation, because the refetch
 * that it sets off isn't awaited by the mutation.
 */
import { Messages } from '@/config/Messages';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { returnsApi } from './returnsApi';

const { cancelSalesReturn, downloadSelfShipLabel } = returnsApi.endpoints;

let store: AppStore;

beforeEach(async () => {
  // The tests count requests by path, so those of an earlier test must not be included.
  await backend.forgetRequests();
  store = createStore();
  await signIn(store);
});

test('a cancellation refetches the order’s returns, which are sorted newest first', async () => {
  // The order 1, 3, 2 is neither ascending nor descending, so only real sorting can give 3, 2, 1.
  const left = [1, 3, 2].map((created) => ({ created }));
  await backend.misbehave({ method: 'DELETE', path: '/sales/sales-return/7/remove', body: {} });
  await backend.misbehave({ path: '/sales/order/5/returns', body: left });
  await store.dispatch(cancelSalesReturn.initiate({ orderId: 5, returnId: 7 }));
  await waitForRequests(store);
  const { orders, alert } = store.getState();
  expect(orders.orderReturns?.map(({ created }) => created)).toEqual([3, 2, 1]);
  expect(alert.timeoutAlertParams).toEqual({ type: 'warning', message: 'Return was cancelled' });
  expect(await backend.requests('/sales/order/5/returns')).toHaveLength(1);
});

test('a cancellation whose response is lost refetches the order’s returns, too', async () => {
  // The backend may have removed the return before the connection broke, so the list has to be
  // fetched again in spite of the error.
  await backend.misbehave({ method: 'DELETE', path: '/sales/sales-return/7', isCutOff: true });
  await store.dispatch(cancelSalesReturn.initiate({ orderId: 5, returnId: 7 }));
  await waitForRequests(store);
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(Messages.responseLost);
  expect(await backend.requests('/sales/order/5/returns')).toHaveLength(1);
});

test('a label is returned as bytes, an error as its JSON body', async () => {
  const download = () => store.dispatch(downloadSelfShipLabel.initiate({ id: 7 })).unwrap();
  // `times: 1` limits this answer to the first download, so that the second one gets the refusal
  // below.
  await backend.misbehave({ path: '/self-ship-label', body: '%PDF-1.4', times: 1 });
  expect(Buffer.from(await download()).toString()).toBe('%PDF-1.4');

  const refusal = { detail: 'This return has no label', status: 409 };
  await backend.misbehave({ path: '/self-ship-label', status: 409, body: refusal });
  // `unwrap` turns the error result into a rejection. Its `data` is the parsed object, although a
  // successful answer is read as bytes.
  await expect(download()).rejects.toEqual({ status: 409, data: refusal });
});
