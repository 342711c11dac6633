import { cartApi, type SYNC_CART_MODE } from '@/api/cartApi';
import { followRequest } from '@/api/followRequest';
import { loadAnew } from '@/api/loadAnew';
import { syncCartAttempt, syncCartError, syncCartSuccess } from '@/store/cartActions';
import type { RootState } from '@/store/rootReducer';
import { hasAnswer } from './userApi/hasAnswer';
import { supportTicketApi } from './userApi/supportTicketApi';

interface CartSync {
  mode?: (typeof SYNC_CART_MODE)[keyof typeof SYNC_CART_MODE];
  /** Parts for the account to add. The device's own lines aren't sent then. */
  partIds?: number[];
  /** Have the cart priced afterwards. The other two are for that. */
  refreshCart?: boolean;
  skipChangesCheck?: boolean;
  updateReference?: boolean;
}

/** The quantity of each line; 0 takes a line out of the account's cart. */
const quantitiesOf = ({ cart }: RootState) =>
  Object.fromEntries(cart.offers.map(({ id, quantity }) => [id, quantity]));

/**
 * The endpoints of a signed-in customer. Each file adds its own to those of the one before, so that
 * here they are all known: profile, addresses, garage and cart.
 */
export const userApi = supportTicketApi.injectEndpoints({
  endpoints: (build) => ({
    /** Tells the account of the device's cart. */
    syncCart: build.mutation<unknown, CartSync>({
      queryFn: ({ mode, partIds }, { getState }, _extraOptions, ask) =>
        ask({
          url: '/checkout/sync-cart',
          method: 'POST',
          body: {
            mode,
            ...(partIds?.length ? { partIds } : { offers: quantitiesOf(getState() as RootState) }),
          },
          validateStatus: hasAnswer,
        }),
      onQueryStarted: ({ refreshCart, skipChangesCheck, updateReference }, request) =>
        followRequest(request, {
          name: 'syncCart',
          attempt: syncCartAttempt(),
          success: () => (dispatch) => {
            dispatch(syncCartSuccess());
            if (!refreshCart) return;
            const { getCart } = cartApi.endpoints;
            void dispatch(loadAnew(getCart, { skipChangesCheck, updateReference }));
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
