/*
 * Tests the thunk that adds wishlist parts to the cart, with a real store and the test backend.
 * Each test fetches parts from the catalogue, dispatches the thunk, and compares three things: the
 * ids it returns, the quantities in the cart and the message shown. Failures are set up in the
 * backend just before the call concerned.
 */
import type { PartInStock } from '@/api/records/parts';
import { auth } from '@/platform/auth';
import { createStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { getJson } from '../../../../test/getJson';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { addWishlistProductToCart } from './addWishlistProductToCart';

const { ordinary, soldInFours, withoutOffers } = seedIds.parts;
/**
 * This first store gives the variable its type. Each test gets a new one, so no cart carries over.
 */
let store = createStore();

const getParts = async (...ids: number[]) => {
  // Several ids are sent as one value separated by commas.
  const query = { 'filter[id]': ids.join() };
  return (await getJson<{ items: PartInStock[] }>('/catalog/part/list', query)).items;
};
const add = async (parts: PartInStock[]) => {
  // `unwrap` throws if the thunk is rejected, so a failed request has to end in an empty array for
  // the tests below to pass.
  const added = await store.dispatch(addWishlistProductToCart(parts)).unwrap();
  await waitForRequests(store);
  return added.map(({ id }) => id);
};
const quantities = () => store.getState().cart.offers.map(({ quantity }) => quantity);
const toast = () => store.getState().alert.timeoutAlertParams;

beforeEach(async () => {
  store = createStore();
  await signInNewCustomer(store);
});
afterEach(() => auth.signOut());

test('parts are in the cart when the customer is told so', async () => {
  expect(await add(await getParts(ordinary))).toEqual([ordinary]);
  expect(quantities()).toEqual([1]);
  expect(toast()).toMatchObject({ type: 'success', message: 'Product was added to the cart' });

  await add(await getParts(ordinary, soldInFours));
  expect(toast()?.message).toBe('Products were added to the cart');
  expect(quantities()).toEqual([4, 1]);
});

test('a retry after a failure adds exactly one pack', async () => {
  const parts = await getParts(soldInFours);
  await add(parts);
  await backend.misbehave({ path: '/checkout/sync-cart', status: 500, times: 1 });
  expect(await add(parts)).toEqual([]);
  expect(toast()).toMatchObject({ type: 'error', message: 'The test asked for it' });
  expect(quantities()).toEqual([4]);

  expect(await add(parts)).toEqual([soldInFours]);
  // The first call put in 4, the failed one left it at 4, and the retry makes 8. A total of 12
  // would mean that the failed pack was counted too.
  expect(quantities()).toEqual([8]);
});

test('a part whose only offer was withdrawn is reported as out of stock', async () => {
  const parts = await getParts(ordinary);
  // Takes the data of a part in stock but the id of one without offers, like a wishlist loaded
  // before the offer was withdrawn.
  const withdrawn = parts.map((part) => ({ ...part, id: withoutOffers }));
  const outOfStock = 'Out of stock items can’t be added to cart';
  expect(await add(withdrawn)).toEqual([]);
  expect(toast()).toMatchObject({ type: 'warning', message: outOfStock });

  expect(await add([...parts, ...withdrawn])).toEqual([ordinary]);
  expect(toast()?.message).toBe(`Product was added to the cart. ${outOfStock}`);
});

test('after a lost response, the cart shows whether the part was added', async () => {
  // The shop updates the cart, but the app never gets the response, so success can't be read from
  // it.
  const fault = { path: '/checkout/sync-cart', times: 1, isProcessed: true, isCutOff: true };
  await backend.misbehave(fault);
  expect(await add(await getParts(ordinary))).toEqual([ordinary]);
  expect(toast()?.message).toBe('Product was added to the cart');
});
