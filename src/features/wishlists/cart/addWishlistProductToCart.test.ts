import type { PartListItem } from '@/api/records/parts';
import { auth } from '@/platform/auth';
import { createStore } from '@/store/store';
import { landmarks } from '../../../../backend/seeds/landmarks';
import { backend } from '../../../../test/backend';
import { getJson } from '../../../../test/getJson';
import { settle } from '../../../../test/settle';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { addWishlistProductToCart } from './addWishlistProductToCart';

const { ordinary, soldInFours } = landmarks.parts;
let store = createStore();

const getParts = async (...ids: number[]) => {
  const query = { 'filter[id]': ids.join() };
  return (await getJson<{ items: PartListItem[] }>('/catalog/part/list', query)).items;
};
const add = async (parts: PartListItem[]) => {
  const isAdded = await store.dispatch(addWishlistProductToCart(parts)).unwrap();
  await settle(store);
  return isAdded;
};
const quantities = () => store.getState().cart.offers.map(({ quantity }) => quantity);
const toast = () => store.getState().alert.timeoutAlertParams;

beforeEach(async () => {
  store = createStore();
  await backend.behave();
  await signInNewCustomer(store);
});
afterEach(() => auth.signOut());

test('parts are in the cart when the customer is told so', async () => {
  expect(await add(await getParts(ordinary))).toBe(true);
  expect(quantities()).toEqual([1]);
  expect(toast()).toMatchObject({ type: 'success', message: 'Product was added to the cart' });

  await add(await getParts(ordinary, soldInFours));
  expect(toast()?.message).toBe('Products were added to the cart');
  expect(quantities()).toEqual([4, 1]);
});

test('a further pack comes with the try that works, and only once', async () => {
  const parts = await getParts(soldInFours);
  await add(parts);
  await backend.misbehave({ path: '/checkout/sync-cart', status: 500, times: 1 });
  expect(await add(parts)).toBe(false);
  expect(toast()).toMatchObject({ type: 'error', message: 'The test asked for it' });
  expect(quantities()).toEqual([4]);

  expect(await add(parts)).toBe(true);
  expect(quantities()).toEqual([8]);
});
