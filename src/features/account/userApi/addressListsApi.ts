import { followRequest, type StartedRequest } from '@/api/followRequest';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import {
  getAddressByTypeAttempt,
  getAddressByTypeError,
  getAddressByTypeSuccess,
} from '@/store/accountActions';
import { profileApi } from './profileApi';

interface ListOptions {
  /** Keep the addresses that lack something. */
  skipFilter?: boolean;
}

interface ListReply {
  items?: CustomerAddress[];
}

const listOf = (type: AddressType) => `/customer/address/list/${type}`;

/** The default address comes first. */
function arrange({ items = [] }: ListReply, options: ListOptions | void): CustomerAddress[] {
  const wanted = options?.skipFilter
    ? items
    : items.filter(({ valid }) => valid === undefined || valid);
  return [...wanted].sort((a, b) => Number(b.is_default) - Number(a.is_default));
}

/** While a list is loading, the one in the user state is empty. */
const followList = (name: string, type: AddressType, request: StartedRequest<CustomerAddress[]>) =>
  followRequest(request, {
    name,
    attempt: getAddressByTypeAttempt(type),
    success: (addresses) => getAddressByTypeSuccess(type, addresses),
    error: ({ data }) => getAddressByTypeError(type, data),
    private: true,
    showAlert: true,
  });

export const addressListsApi = profileApi.injectEndpoints({
  endpoints: (build) => ({
    getAddressList: build.query<CustomerAddress[], ListOptions & { addressType: AddressType }>({
      query: ({ addressType }) => listOf(addressType),
      transformResponse: (reply: ListReply, _meta, options) => arrange(reply, options),
      onQueryStarted: ({ addressType }, request) =>
        followList('getAddressList', addressType, request),
    }),

    getShippingAddressList: build.query<CustomerAddress[], ListOptions | void>({
      query: () => listOf('shipping'),
      transformResponse: (reply: ListReply, _meta, options) => arrange(reply, options),
      onQueryStarted: (_options, request) =>
        followList('getShippingAddressList', 'shipping', request),
    }),

    getBillingAddressList: build.query<CustomerAddress[], ListOptions | void>({
      query: () => listOf('billing'),
      transformResponse: (reply: ListReply, _meta, options) => arrange(reply, options),
      onQueryStarted: (_options, request) =>
        followList('getBillingAddressList', 'billing', request),
    }),
  }),
});
