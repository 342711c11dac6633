/*
 * Sends changes to a customer's addresses and brings the data on the device into line with them.
 * `followRequest` turns the course of each mutation into store actions. A list exists twice: as
 * the cached result of `getAddressList`, and as a copy in the user state that its responses fill.
 * `updateAddress` and `deleteAddress` edit the cached list at once and then refetch it, whereas
 * the checkout's update edits the copy in the state. The profile is reloaded as well when the
 * default address may have changed.
 */
import { followRequest } from '@/api/followRequest';
import type { AddressCheckResult, AddressType, CustomerAddress } from '@/api/records/customer';
import { refetchQuery } from '@/api/refetchQuery';
import { showErrorThen } from '@/api/showErrorBody';
import {
  addAddressAttempt,
  addAddressBillingAttempt,
  addAddressBillingError,
  addAddressBillingSuccess,
  addAddressError,
  addAddressShippingAttempt,
  addAddressShippingError,
  addAddressShippingSuccess,
  addAddressSuccess,
  checkAddressAttempt,
  checkAddressError,
  checkAddressSuccess,
  deleteAddressError,
  deleteAddressSuccess,
  getAddressByTypeSuccess,
  updateAddressError,
  updateAddressSuccess,
} from '@/store/accountActions';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { addressListsApi, getAddressListArgs } from './addressListsApi';
import { changeInList, removeFromList } from './changeInList';
import { sendNewAddress } from './sendNewAddress';

interface AddressCheckArgs {
  pin: number | string;
  state?: string;
  gst?: string;
}

/** An address as a form holds it. */
type AddressInput = Partial<CustomerAddress> & { type: AddressType };

interface NewAddress {
  address: AddressInput;
  /** Called when the address is saved, and again with the new list when that is loaded. */
  callback?: (addresses?: CustomerAddress[]) => void;
  /** In the checkout, the new list includes incomplete addresses. */
  pageType?: 'checkout';
}

/**
 * The id is enough for the path. The type tells which of the two lists has to be updated
 * afterwards.
 */
type AddressKey = Pick<CustomerAddress, 'id' | 'type'>;

const { getAddressList, getProfile } = addressListsApi.endpoints;

const addressPath = ({ id }: Pick<CustomerAddress, 'id'>) => `/customer/profile/address/${id}`;

/** The fields that shipping and billing addresses have in common. */
const commonFields = (address: AddressInput) => ({
  type: address.type,
  title: address.title,
  address: address.address,
  city: address.city,
  state: address.state,
  pin: address.pin,
  phone: address.phone,
  is_default: address.is_default,
});

/**
 * Keeps the fields that suit the type: names and location for shipping, company and GST number for
 * billing. Blank optional fields become undefined and so drop out of the JSON body: a billing
 * address with `gst: ''` is sent without `gst`.
 */
function toNewAddress(address: AddressInput) {
  if (address.type === 'billing') {
    const { company_name, gst } = address;
    return {
      ...commonFields(address),
      company_name: company_name || undefined,
      gst: gst || undefined,
    };
  }
  const { first_name, last_name, geoLocation } = address;
  return {
    ...commonFields(address),
    first_name,
    last_name,
    geoLocation: geoLocation || undefined,
  };
}

/**
 * Fields that the caller left out are undefined and vanish from the JSON body, so `{ id, type,
 * is_default: true }` is sent as `{ type, is_default: true }`.
 */
const toChanges = (address: AddressInput) => ({
  ...commonFields(address),
  first_name: address.first_name,
  last_name: address.last_name,
  gst: address.gst || undefined,
  geoLocation: address.geoLocation || undefined,
});

const showAddressToast = (type: AddressType, change: 'updated' | 'deleted') =>
  showTimeoutAlert({
    type: 'warning',
    message: `${type === 'shipping' ? 'Shipping' : 'Billing'} address was ${change}`,
  });

/**
 * Uses the same arguments as the address screens, and thus refills the cache entry that
 * `changeInList` and `removeFromList` edit.
 */
const loadList =
  (addressType: AddressType): AppThunk =>
  (dispatch) =>
    void dispatch(refetchQuery(getAddressList, getAddressListArgs(addressType)));

/**
 * Refetches the profile: it contains the default addresses, for which prices and delivery times are loaded.
 */
const loadProfile = (): AppThunk => (dispatch) =>
  void dispatch(refetchQuery(getProfile, { isQuiet: true }));

/**
 * Each type of address has its own progress and error in the store, in addition to the general
 * `addAddress` actions.
 */
const addActions = {
  shipping: {
    attempt: addAddressShippingAttempt,
    success: addAddressShippingSuccess,
    error: addAddressShippingError,
  },
  billing: {
    attempt: addAddressBillingAttempt,
    success: addAddressBillingSuccess,
    error: addAddressBillingError,
  },
};

/** The requests that check, add, change and delete addresses. */
export const addressesApi = addressListsApi.injectEndpoints({
  endpoints: (build) => ({
    checkAddress: build.mutation<AddressCheckResult, AddressCheckArgs>({
      query: (body) => ({ url: '/customer/address/check', method: 'POST', body }),
      extraOptions: { needs: [] },
      onQueryStarted: (_args, request) =>
        followRequest(request, {
          name: 'checkAddress',
          attempt: checkAddressAttempt(),
          success: checkAddressSuccess,
          error: showErrorThen(checkAddressError),
          private: true,
        }),
    }),

    addAddress: build.mutation<unknown, NewAddress>({
      // `sendNewAddress` gets `baseQuery` itself, because one response may not settle the matter:
      // a POST that ends in 504 may have saved the address, and then has to count as a success.
      queryFn: ({ address }, _context, _options, baseQuery) =>
        sendNewAddress(toNewAddress(address), baseQuery),
      onQueryStarted({ address: { type, is_default }, callback, pageType }, request) {
        const actions = addActions[type];
        followRequest(request, {
          name: 'addAddress',
          attempt: (dispatch) => {
            dispatch(addAddressAttempt());
            dispatch(actions.attempt());
          },
          success: () => (dispatch) => {
            // Outside the checkout, the list for the callback leaves out incomplete addresses and
            // is a separate cache entry, so the screens' entry is refetched here. In the checkout,
            // the arguments below equal those of the screens, and one request serves both.
            if (pageType !== 'checkout') dispatch(loadList(type));
            const list = { addressType: type, skipFilter: pageType === 'checkout' };
            // If the list fails to load, `data` is undefined and the callback isn't called a
            // second time. An empty list is still passed on.
            void dispatch(refetchQuery(getAddressList, list)).then(
              ({ data }) => data && callback?.(data),
            );
            // If `is_default` is undefined, the shop decides whether the address is the default one.
            if (is_default !== false) dispatch(loadProfile());
            dispatch(addAddressSuccess());
            dispatch(actions.success());
            // Runs before the call with the list, since a `then` handler can't run until this
            // function has returned.
            callback?.();
          },
          error:
            ({ data }) =>
            (dispatch) => {
              dispatch(addAddressError(data));
              dispatch(actions.error(data));
            },
          private: true,
          showAlert: true,
        });
      },
    }),

    /** Writes a whole address, as the checkout holds it. */
    updateAddressCheckout: build.mutation<unknown, CustomerAddress>({
      // Takes out the id, which goes into the path, and four fields that aren't sent. Everything
      // else in the address is written back, including values that didn't change.
      query({ id, delivery_params, valid, country, country_id, ...body }) {
        return { url: addressPath({ id }), method: 'PUT', body };
      },
      onQueryStarted: (changed, request) =>
        followRequest(request, {
          name: 'updateAddress',
          success: () => (dispatch, getState) => {
            const { type } = changed;
            const { user } = getState();
            // Picks the list and its loading flag for the address's type.
            const [stored, isLoading] =
              type === 'shipping'
                ? [user.shippingAddress, user.getShippingAddressIsFetching]
                : [user.billingAddress, user.getBillingAddressFetching];
            if (isLoading) {
              // The pending response may still contain the old address.
              dispatch(loadList(type));
            } else {
              // No request is pending, so the copy in the user state can be edited directly and
              // the checkout shows the change without another request.
              const addresses = stored.map((address) =>
                address.id === changed.id ? { ...address, ...changed } : address,
              );
              dispatch(getAddressByTypeSuccess(type, addresses));
            }
            dispatch(updateAddressSuccess());
            dispatch(showAddressToast(type, 'updated'));
          },
          error: ({ data }) => updateAddressError(data),
          // After a success the list has already been dealt with above. After a failure the change
          // may have been saved all the same, for example if the response was lost, so the list is
          // loaded to find out.
          reload: (hasSucceeded) => (hasSucceeded ? undefined : loadList(changed.type)),
          private: true,
          showAlert: true,
        }),
    }),

    updateAddress: build.mutation<unknown, AddressInput & AddressKey>({
      query: (address) => ({
        url: addressPath(address),
        method: 'PUT',
        body: toChanges(address),
      }),
      onQueryStarted: (changed, request) =>
        followRequest(request, {
          name: 'updateAddress',
          success: () => (dispatch) => {
            dispatch(updateAddressSuccess());
            // Shows the change before the refetched list arrives. If the address became the
            // default one, the others lose that status and it moves to the front.
            dispatch(changeInList(changed));
            dispatch(showAddressToast(changed.type, 'updated'));
          },
          error: ({ data }) => updateAddressError(data),
          // Applies to failures too, because a change whose response was lost may have been saved.
          // The profile is included since it holds the default addresses, which this change may
          // have replaced.
          reload: () => (dispatch) => {
            dispatch(loadList(changed.type));
            dispatch(loadProfile());
          },
          private: true,
          showAlert: true,
        }),
    }),

    deleteAddress: build.mutation<unknown, AddressKey>({
      // The type isn't sent: it serves to find the list.
      query: (address) => ({ url: addressPath(address), method: 'DELETE' }),
      onQueryStarted: ({ id, type }, request) =>
        followRequest(request, {
          name: 'deleteAddress',
          success: () => (dispatch) => {
            dispatch(deleteAddressSuccess());
            // Takes the address out of the cached list at once, so that it can't be selected while
            // the new list is loading.
            dispatch(removeFromList({ id, type }));
            dispatch(showAddressToast(type, 'deleted'));
          },
          error: ({ data }) => deleteAddressError(data),
          // The profile needs no refetch: the default address can't be deleted.
          reload: () => loadList(type),
          private: true,
          showAlert: true,
        }),
    }),
  }),
});
