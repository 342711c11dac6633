import { followRequest, isAutoRefetch, type StartedRequest } from '@/api/followRequest';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import {
  getAddressByTypeAttempt,
  getAddressByTypeError,
  getAddressByTypeSuccess,
} from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { profileApi } from './profileApi';

interface ListOptions {
  /** Include incomplete addresses, whose `valid` is false. */
  skipFilter?: boolean;
}

export interface ListReply {
  items?: CustomerAddress[] | null;
}

export const getAddressListPath = (type: AddressType) => `/customer/address/list/${type}`;

/** The arguments with which the address screens call `getAddressList`. */
export const getAddressListArgs = (addressType: AddressType) => ({ addressType, skipFilter: true });

const rank = ({ is_default }: CustomerAddress) => (is_default ? 0 : 1);

export const defaultFirst = (addresses: CustomerAddress[]) =>
  [...addresses].sort((a, b) => rank(a) - rank(b));

function arrange({ items }: ListReply, options: ListOptions | void): CustomerAddress[] {
  const all = items ?? [];
  const wanted = options?.skipFilter
    ? all
    : all.filter(({ valid }) => valid === undefined || valid);
  return defaultFirst(wanted);
}

/** A failed list request must not replace an open alert, which may be about a failed change. */
const isAlertOpen = (): AppThunk<boolean> => (_dispatch, getState) => getState().alert.alertState;

/** The id of the newest request for each list. */
const newest: Partial<Record<AddressType, string>> = {};

/**
 * Copies a list into the user state, where it is empty while it loads. Only the newest request's response is
 * copied: an older one may predate a change.
 */
function followList(name: string, type: AddressType, request: StartedRequest<CustomerAddress[]>) {
  // A refetch on focus or reconnect fails silently, so an earlier request still has to end the loading state.
  if (!isAutoRefetch(request)) newest[type] = request.requestId;
  const newestId = newest[type];
  const isNewest = () => newest[type] === newestId;
  followRequest(request, {
    name,
    attempt: getAddressByTypeAttempt(type),
    success: (addresses) => (dispatch) => {
      if (isNewest()) dispatch(getAddressByTypeSuccess(type, addresses));
    },
    error:
      ({ data }) =>
      (dispatch) => {
        if (isNewest()) dispatch(getAddressByTypeError(type, data));
      },
    private: true,
    showAlert: () => isNewest() && !request.dispatch(isAlertOpen()),
  });
}

export const addressListsApi = profileApi.injectEndpoints({
  endpoints: (build) => ({
    getAddressList: build.query<CustomerAddress[], ListOptions & { addressType: AddressType }>({
      query: ({ addressType }) => getAddressListPath(addressType),
      transformResponse: (reply: ListReply, _meta, options) => arrange(reply, options),
      onQueryStarted: ({ addressType }, request) =>
        followList('getAddressList', addressType, request),
    }),

    getShippingAddressList: build.query<CustomerAddress[], ListOptions | void>({
      query: () => getAddressListPath('shipping'),
      transformResponse: (reply: ListReply, _meta, options) => arrange(reply, options),
      onQueryStarted: (_options, request) =>
        followList('getShippingAddressList', 'shipping', request),
    }),

    getBillingAddressList: build.query<CustomerAddress[], ListOptions | void>({
      query: () => getAddressListPath('billing'),
      transformResponse: (reply: ListReply, _meta, options) => arrange(reply, options),
      onQueryStarted: (_options, request) =>
        followList('getBillingAddressList', 'billing', request),
    }),
  }),
});
