import { synchroniseCart, type CartSync } from '@/api/cart/synchroniseCart';
import { cartApi } from '@/api/cartApi';
import { followRequest } from '@/api/followRequest';
import { refetchQuery } from '@/api/refetchQuery';
import { syncCartAttempt, syncCartError, syncCartSuccess } from '@/store/cartActions';
import type { AppDispatch } from '@/store/store';
import { supportTicketApi } from './userApi/supportTicketApi';

interface CartSyncRequest extends CartSync {
  /** Reload the cart's prices afterwards. The next two fields are options of that request. */
  refreshCart?: boolean;
  skipChangesCheck?: boolean;
  updateReference?: boolean;
}

/**
 * All endpoints for a customer's account: profile, addresses, garage, support and cart. Each file in
 * `userApi/` injects its endpoints into the API of another file. This one is the last, and has them all.
 */
export const userApi = supportTicketApi.injectEndpoints({
  endpoints: (build) => ({
    /** Sends the device's cart lines to the account, or has the account add the parts in `partIds`. */
    syncCart: build.mutation<unknown, CartSyncRequest>({
      queryFn(sync, context, _extraOptions, baseQuery) {
        const dispatch: AppDispatch = context.dispatch;
        return dispatch(synchroniseCart(sync, baseQuery));
      },
      onQueryStarted: ({ refreshCart, skipChangesCheck, updateReference }, request) =>
        followRequest(request, {
          name: 'syncCart',
          attempt: syncCartAttempt(),
          success: () => (dispatch) => {
            dispatch(syncCartSuccess());
            if (!refreshCart) return;
            const { getCart } = cartApi.endpoints;
            void dispatch(refetchQuery(getCart, { skipChangesCheck, updateReference }));
          },
          error: syncCartError,
          private: true,
        }),
    }),
  }),
});

export const {
  useLazyCheckEmailQuery,
  useLazyGetProfileQuery,
  useUpdateProfileMutation,
  useRemoveProfileMutation,
  useLazyGetWalletBalanceQuery,
  useCheckAddressMutation,
  useLazyGetAddressListQuery,
  useLazyGetShippingAddressListQuery,
  useLazyGetBillingAddressListQuery,
  useAddAddressMutation,
  useUpdateAddressCheckoutMutation,
  useUpdateAddressMutation,
  useDeleteAddressMutation,
  useLazyGetGarageQuery,
  useAddGarageItemMutation,
  useUpdateGarageItemMutation,
  useDeleteGarageItemMutation,
} = userApi;
