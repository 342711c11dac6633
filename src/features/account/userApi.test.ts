/*
 * Runs cart synchronisation and support tickets against a test backend, then compares the bodies
 * it received with the resulting state. Before each test a new store is created, a new customer
 * signs in, and the account gets one unit of B. The cart reload isn't awaited by the mutation that
 * starts it, so the tests that look at loaded lines call `waitForRequests` first.
 */
import { BUILD_NUMBER } from '@/api/buildNumber';
import { SYNC_CART_MODE } from '@/api/cartApi';
import { auth } from '@/platform/auth';
import { updateLocalOffers } from '@/store/cartActions';
import { setBuildNumber } from '@/store/deviceActions';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { sampleCartLine } from '../../../test/samples';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { userApi } from './userApi';

const { addSupportTicket, syncCart } = userApi.endpoints;
const { ordinary: A, withTwoInStock: B } = seedIds.offers;

let store = createStore();
const cart = () => store.getState().cart;
const bodies = async (path: string) =>
  (await backend.requests(path)).map(({ body }) => JSON.parse(body) as unknown);

beforeEach(async () => {
  store = createStore();
  const sendRequest = await signInNewCustomer(store);
  // This goes to the account without adding a line to the device's cart, so the first test sends
  // `{ [A]: 2 }` without B.
  await sendRequest('POST', '/checkout/sync-cart', { offers: { [B]: 1 } });
  // Drops the setup's own request, which `bodies('/sync-cart')` would otherwise list first.
  await backend.forgetRequests();
});
afterEach(() => auth.signOut());

test('the device’s lines join the account’s, and the cart is priced', async () => {
  store.dispatch(updateLocalOffers([sampleCartLine({ id: A, quantity: 2 })]));
  const sync = { mode: SYNC_CART_MODE.OLD_FIRST, refreshCart: true };
  await store.dispatch(syncCart.initiate(sync));
  await waitForRequests(store);
  expect(await bodies('/sync-cart')).toEqual([{ mode: 'old-first', offers: { [A]: 2 } }]);
  // B was in the account before the sync, so 'old-first' puts it ahead of A.
  expect(cart().offers.map(({ id, quantity }) => [id, quantity])).toEqual([
    [B, 1],
    [A, 2],
  ]);
});

test('parts that the account adds are shown, though an older pricing request is pending', async () => {
  const beforeThem = { offers: [], disabledOffersIds: [], payments: [] };
  await backend.misbehave({ path: '/checkout/cart', body: beforeThem, delayMs: 100, times: 1 });
  const partIds = [seedIds.parts.damaged];
  // Awaiting the mutation doesn't await the pricing request, so the delayed, empty cart is still
  // on its way when the parts are added. If it were accepted on arrival, it would remove them
  // again.
  await store.dispatch(syncCart.initiate({ refreshCart: true }));
  await store.dispatch(syncCart.initiate({ refreshCart: true, partIds }));
  await waitForRequests(store);
  expect(await bodies('/sync-cart')).toEqual([{ offers: {} }, { partIds }]);
  expect(cart().offers.map(({ part }) => part.id)).toContain(seedIds.parts.damaged);
});

test('a cart that is refused doesn’t count as synchronised', async () => {
  store.dispatch(updateLocalOffers([sampleCartLine({ id: A, quantity: 0 })]));
  await backend.misbehave({ path: '/sync-cart', status: 422 });
  const { error } = await store.dispatch(syncCart.initiate({ refreshCart: true }));
  expect(error).toBeDefined();
  expect(cart()).toMatchObject({ isFetching: false, offers: [{ id: A, quantity: 0 }] });
  // The reload belongs to the success handler, so after a 422 no prices are requested.
  expect(await backend.requests('/checkout/cart')).toEqual([]);
});

test('a support ticket contains the device and the app’s version', async () => {
  store.dispatch(setBuildNumber('4.10.0'));
  const ticket = { email: 'asha@example.com', type: 'Order', description: 'Where is it?' };
  await store.dispatch(
    addSupportTicket.initiate({ ...ticket, custom_fields: { cf_city: 'Pune' } }),
  );
  // The version comes from the store, and `cf_device` is added beside the caller's `cf_city`.
  expect(await bodies('/add-ticket')).toEqual([
    {
      ...ticket,
      status: 2,
      priority: 2,
      source: 3,
      tags: ['4.10.0', expect.any(String), expect.any(String), expect.any(String)],
      custom_fields: {
        cf_city: 'Pune',
        cf_device: expect.stringContaining(`4.10.0 (${BUILD_NUMBER}), `),
      },
    },
  ]);
});
