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
  /** Keep the addresses that lack something. */
  skipFilter?: boolean;
}

export interface ListReply {
  items?: CustomerAddress[] | null;
}

export const listOf = (type: AddressType) => `/customer/address/list/${type}`;

/** What the pages with her addresses ask for. */
export const allOf = (addressType: AddressType) => ({ addressType, skipFilter: true });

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

/** What she is told of a change that failed stays there until she has read it. */
const isBoxOpen = (): AppThunk<boolean> => (_dispatch, getState) => getState().alert.alertState;

/** The ids of the requests whose answers belong into the user state. */
const newest: Partial<Record<AddressType, string>> = {};

/**
 * While a list is loading, the one in the user state is empty. Whoever asked gets every answer, but
 * the state only that to the newest request: the others may be older than a change.
 */
function followList(name: string, type: AddressType, request: StartedRequest<CustomerAddress[]>) {
  if (!isAutoRefetch(request)) newest[type] = request.requestId;
  const turn = newest[type];
  const isNewest = () => newest[type] === turn;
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
    showAlert: () => isNewest() && !request.dispatch(isBoxOpen()),
  });
}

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
