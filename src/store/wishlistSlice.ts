import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { Wishlist } from '@/api/records/cart';
import { LOG_OUT } from './actionTypes';

export interface WishlistState {
  wishlist: Wishlist[];
  wishlistLoading: boolean;
  /** The number of parts in all lists together, which the header shows. */
  wishlistTotalParts: number;
}

export const initialState: WishlistState = {
  wishlist: [],
  wishlistLoading: false,
  wishlistTotalParts: 0,
};

export const busyFields = ['wishlistLoading'] satisfies (keyof WishlistState)[];

const wishlistSlice = createSlice({
  name: 'wishlist',
  initialState,
  reducers: {
    requestGetWishlists(state) {
      state.wishlistLoading = true;
    },
    receiveGetWishlists(state, { payload }: PayloadAction<Wishlist[]>) {
      const known = new Map(state.wishlist.map(({ id, partIds }) => [id, partIds]));
      state.wishlistLoading = false;
      // A request that needs only names and counts gets no part ids: keep the known ones.
      state.wishlist = payload.map((list) =>
        list.count > 0 && list.partIds.length === 0
          ? { ...list, partIds: known.get(list.id) ?? [] }
          : list,
      );
      state.wishlistTotalParts = payload.reduce((sum, { count }) => sum + count, 0);
    },
    receiveErrorGetWishlists(state, _action: PayloadAction<ApiErrorBody>) {
      state.wishlistLoading = false;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(LOG_OUT, () => initialState);
    // The action type as a string: the thunk is in a higher layer, which can't be imported here.
    builder.addCase('user/logout/fulfilled', (state) => {
      state.wishlist = [];
      state.wishlistTotalParts = 0;
    });
  },
  selectors: {
    selectWishlistState: (state) => state,
    selectWishlistTotalParts: (state) => state.wishlistTotalParts,
  },
});

export const wishlistReducer = wishlistSlice.reducer;
export const { requestGetWishlists, receiveGetWishlists, receiveErrorGetWishlists } =
  wishlistSlice.actions;
export const { selectWishlistState, selectWishlistTotalParts } = wishlistSlice.selectors;
