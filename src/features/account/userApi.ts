import { synchroniseCart, type CartSync } from '@/api/cart/synchroniseCart';
import { cartApi } from '@/api/cartApi';
import { followRequest } from '@/api/followRequest';
import { refetchQuery } from '@/api/refetchQuery';
import { syncCartAttempt, syncCartError, syncCartSuccess } from '@/store/cartActions';
import type { AppDispatch } from '@/store/store';
import { supportTicketApi } from './userApi/supportTicketApi';

interface CartSyncRequest extends CartSync {
  /** Have the cart priced afterwards. The other two are for that. */
  refreshCart?: boolean;
  skipChangesCheck?: boolean;
  updateReference?: boolean;
}

/**
 * The endpoints of a signed-in customer. Each file adds its own to those of the one before, so that
 * here they are all known: profile, addresses, garage and cart.
 */
export const userApi = supportTicketApi.injectEndpoints({
  endpoints: (build) => ({
    /** Tells the account of the device's cart. It succeeds once the account has answered. */
    syncCart: build.mutation<unknown, CartSyncRequest>({
      queryFn(sync, context, _extraOptions, ask) {
        const dispatch: AppDispatch = context.dispatch;
        return dispatch(synchroniseCart(sync, ask));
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
