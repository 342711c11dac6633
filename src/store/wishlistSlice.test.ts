/*
 * Runs the wishlist reducer in a real store, because the slice also reacts to a thunk that it
 * knows only by the string of its action type. The cases cover merging part ids, counting parts
 * and emptying the lists at sign-out.
 */
import { configureStore, createAsyncThunk } from '@reduxjs/toolkit';
import type { Wishlist } from '@/api/records/cart';
import {
  receiveErrorGetWishlists,
  receiveGetWishlists,
  requestGetWishlists,
  selectWishlistState,
  selectWishlistTotalParts,
  wishlistReducer,
} from './wishlistSlice';

/**
 * The second list counts 3 parts but has one id, so the total of 7 can come only from the counts.
 */
const wishlists: Wishlist[] = [
  { id: 1, name: 'My list', count: 4, partIds: [1, 2, 3, 4], isDefault: true, isSystem: false },
  { id: 2, name: 'Moved from cart', count: 3, partIds: [5], isDefault: false, isSystem: true },
];

test('a response without part ids keeps the known ones', () => {
  const store = createWishlistStore();
  // The first list still counts 4 parts and keeps its ids; the system list now counts 0, so its
  // ids really are gone.
  const lists = wishlists.map((list) => ({ ...list, partIds: [], count: list.isSystem ? 0 : 4 }));
  store.dispatch(receiveGetWishlists(lists));
  const { wishlist } = selectWishlistState(store.getState());
  expect(wishlist.map(({ partIds }) => partIds)).toEqual([[1, 2, 3, 4], []]);
});

/**
 * The prefix must stay `user/logout`: the slice listens for `user/logout/fulfilled`.
 */
const logout = createAsyncThunk('user/logout', async (fails: boolean) => {
  if (fails) throw new Error('The account service could not be reached');
});

function createWishlistStore() {
  const store = configureStore({ reducer: { wishlist: wishlistReducer } });
  store.dispatch(receiveGetWishlists(wishlists));
  return store;
}

test('counts the parts of all lists and keeps them when the next load fails', () => {
  const store = createWishlistStore();
  store.dispatch(requestGetWishlists());
  store.dispatch(receiveErrorGetWishlists({ detail: 'Out of order' }));
  expect(selectWishlistState(store.getState())).toEqual({
    wishlist: wishlists,
    wishlistLoading: false,
    wishlistTotalParts: 7,
  });
});

test.each([
  ['a sign-out empties the lists', false, 0],
  ['a failed sign-out keeps the lists', true, 7],
])('%s', async (_effect, fails, total) => {
  const store = createWishlistStore();
  // The dispatched thunk resolves even when its body throws, so the failing case needs no catch.
  await store.dispatch(logout(fails));
  expect(selectWishlistTotalParts(store.getState())).toBe(total);
});
