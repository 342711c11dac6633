import { auth } from '@/platform/auth';
import { createStore } from '@/store/store';
import { selectWishlistTotalParts } from '@/store/wishlistSlice';
import { EMAILS } from '../../backend/seeds/customers';
import { seedIds } from '../../backend/seeds/seedIds';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { waitForRequests } from '../../test/waitForRequests';
import { FORCE_REFETCH } from './forceRefetch';
import { wishlistsApi } from './wishlistsApi';

const { ordinary, damaged, soldInFours } = seedIds.parts;
const lists = wishlistsApi.endpoints;

let store = createStore();

const load = (partsLimit?: number) =>
  store.dispatch(lists.getWishlists.initiate({ partsLimit }, FORCE_REFETCH)).unwrap();
const read = (id: number | string) => store.dispatch(lists.getWishlistSingle.initiate(id));
const getState = () => store.getState().wishlist;

beforeEach(async () => {
  store = createStore();
  await signIn(store, EMAILS.newcomer);
});
afterEach(() => auth.signOut());

test('a customer makes a list, renames, fills and empties it, and deletes it again', async () => {
  expect(await load()).toEqual([]);
  const { id } = await store
    .dispatch(lists.addWishlist.initiate({ name: 'Swift', isDefault: false }))
    .unwrap();
  const identifier = id;
  const partIds = [damaged, ordinary, soldInFours];
  await store.dispatch(lists.editWishlist.initiate({ id, payload: { name: 'My Swift' } }));
  await store.dispatch(lists.addWishlistParts.initiate({ identifier, partIds }));

  expect(await load(2)).toMatchObject([
    { id, name: 'My Swift', count: 3, partIds: [damaged, ordinary], isDefault: false },
  ]);
  expect(selectWishlistTotalParts(store.getState())).toBe(3);

  await store.dispatch(lists.removeWishlistParts.initiate({ identifier, partIds: [ordinary] }));
  expect((await read(id)).data?.partIds).toEqual([damaged, soldInFours]);
  const filter = { 'page[limit]': 2, 'filter[id]': [damaged, soldInFours] };
  const { data: parts } = await store.dispatch(lists.getWishlistParts.initiate(filter));
  expect(parts?.items.map((part) => part.id)).toEqual([damaged, soldInFours]);

  await store.dispatch(lists.deleteWishlist.initiate(id));
  expect(await load()).toEqual([]);
  expect(getState()).toEqual({ wishlist: [], wishlistLoading: false, wishlistTotalParts: 0 });
});

test('lists that a screen shows are refetched after a change', async () => {
  const subscription = store.dispatch(lists.getWishlists.initiate({ partsLimit: 4 }));
  await subscription;
  await store.dispatch(lists.addWishlist.initiate({ name: 'Swift', isDefault: false }));
  await waitForRequests(store);
  expect(getState().wishlist).toMatchObject([{ name: 'Swift' }]);
  subscription.unsubscribe();
});

test.each([
  ['hidden while it is empty', 0, []],
  ['shown with parts', 3, [{ id: 5, count: 3, partIds: [7] }]],
])('the system’s own list is %s', async (_what, count, expected) => {
  const items = [{ id: 5, name: 'Moved from cart', count, partIds: ['7'], isSystem: true }];
  await backend.misbehave({ path: '/crm/wishlist/list', body: { items } });
  expect(await load()).toMatchObject(expected);
  expect(getState().wishlistTotalParts).toBe(count);
});

test('a failed load keeps the lists', async () => {
  const before = await load();
  expect(before).not.toEqual([]);
  await backend.misbehave({ path: '/crm/wishlist/list', status: 500 });
  await expect(load()).rejects.toMatchObject({ status: 500 });
  expect(getState()).toMatchObject({ wishlist: before, wishlistLoading: false });
});

test('an empty response means that no list holds the part', async () => {
  await backend.misbehave({ path: '/crm/wishlist/parts/exist', body: 'null' });
  const request = lists.wishlistPartsExist.initiate({ partIds: [ordinary] });
  expect(await store.dispatch(request).unwrap()).toEqual({});
});

test('an id from a link is escaped in the URL', async () => {
  expect((await read('../../customer/profile?x=')).error).toMatchObject({ status: 404 });
  expect(await backend.requests('/customer/profile')).toEqual([]);
});
