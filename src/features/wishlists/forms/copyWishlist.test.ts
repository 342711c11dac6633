/*
 * Runs copyWishlist with a real store and a new customer against a test backend that can be told
 * to misbehave. Both tests spoil the request that makes the list, then ask the backend which lists
 * exist, because the returned outcome alone wouldn't show what was stored.
 */
import type { Wishlist } from '@/api/records/cart';
import { auth } from '@/platform/auth';
import { createStore, type AppStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { copyWishlist } from './copyWishlist';

const { ordinary, damaged } = seedIds.parts;

const shared: Wishlist = {
  id: 1,
  name: 'Fleet',
  count: 2,
  partIds: [ordinary, damaged],
  isDefault: false,
  isSystem: false,
};

const values = { name: 'My fleet', isDefault: false };
const making = { method: 'POST', path: '/crm/wishlist', times: 1 };

let store: AppStore;
let sendRequest: Awaited<ReturnType<typeof signInNewCustomer>>;

/**
 * Leaves out system lists, so the expectations need to name only the lists that a test made.
 */
const getOwnLists = async () => {
  const { body } = await sendRequest('GET', '/crm/wishlist/list?partsLimit=4');
  return (body as { items: Wishlist[] }).items.filter(({ isSystem }) => !isSystem);
};

beforeEach(async () => {
  store = createStore();
  sendRequest = await signInNewCustomer(store);
});
afterEach(() => auth.signOut());

test('a new list whose response was lost is found and filled', async () => {
  // The list is made but its response is cut off, so copyWishlist has to find it by its name and a
  // count of 0.
  await backend.misbehave({ ...making, isProcessed: true, isCutOff: true });
  const { copy, error } = await store.dispatch(copyWishlist(shared, values));
  expect(error).toBeUndefined();
  const filled = { id: copy?.id, name: 'My fleet', partIds: shared.partIds };
  // Arrays must match in length too: a second list or an extra part would fail the test.
  expect(await getOwnLists()).toMatchObject([filled]);
});

test('a list of the same name that was made on another phone stays as it is', async () => {
  const { id } = (await sendRequest('POST', '/crm/wishlist', values)).body as Wishlist;
  // The part keeps makeWishlist from taking this list for its own, as it looks for one without
  // parts.
  await sendRequest('POST', '/crm/wishlist/parts/add', { identifier: id, partIds: [ordinary] });
  await backend.misbehave({ ...making, status: 409 });
  const { copy, error } = await store.dispatch(copyWishlist(shared, values));
  expect(copy).toBeUndefined();
  expect(error).toBeDefined();
  expect(await getOwnLists()).toMatchObject([{ id, partIds: [ordinary] }]);
});
