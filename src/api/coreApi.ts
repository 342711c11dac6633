/*
 * Adds queries to `marketplaceApi` whose results are also written to the `core` slice. The queries
 * for the status and the PIN go through `followRequest`, which dispatches the loading action at
 * the start and later the success or error action. The list of states has no loading action and
 * handles the outcome of its request itself.
 */
import { CleverTapService } from '@/analytics/CleverTapService';
import {
  receiveAppStatus,
  receiveErrorAppStatus,
  receiveErrorPinInfo,
  receiveErrorStates,
  receiveStates,
  receiveValidatePin,
  requestAppStatus,
  requestPinInfo,
  type AppStatus,
} from '@/store/coreSlice';
import { toErrorBody } from './BaseQueryError';
import { DAY } from './cacheLifetimes';
import { followRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import type { PinInfo, StateListEntry, StateReply } from './records/customer';

/** What the backend tells everybody: whether it is open, India's states, where it delivers. */
export const coreApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getAppStatus: build.query<AppStatus, void>({
      query: () => '/app/status',
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getAppStatus',
          attempt: requestAppStatus(),
          success: receiveAppStatus,
          // Runs for a failure of whatever status, not just a 503. A refetch on focus or reconnect
          // is quiet and skips it, so it sends no event.
          error: ({ data }) => {
            CleverTapService.recordEvent('Maintenance Screen', { ...data });
            return receiveErrorAppStatus(data);
          },
        }),
    }),

    getStateList: build.query<StateListEntry[], void>({
      query: () => '/location/state-list',
      extraOptions: { lists: ['items'] },
      // `lists` has already turned a null or missing `items` into an empty list, so `map` always
      // has an array to work on.
      transformResponse: ({ items }: { items: StateReply[] }) =>
        items.map((state) => ({ ...state, id: state.name })),
      keepUnusedDataFor: DAY,
      onQueryStarted: (_none, { dispatch, queryFulfilled }) => {
        // A failure is only stored here: nothing alerts the customer or reports it, as
        // `followRequest` would.
        queryFulfilled.then(
          ({ data }) => dispatch(receiveStates(data)),
          ({ error }) => dispatch(receiveErrorStates(toErrorBody(error))),
        );
      },
    }),

    checkPin: build.query<PinInfo, number | string>({
      // The empty `needs` below still matters: it makes the base query demand an object as the
      // body. Without it, a null body would pass, and spreading it in `transformResponse` would
      // give a place with nothing but its PIN.
      query: (pin) => ({
        url: `/shipping/pin/${encodeURIComponent(pin)}`,
        // The shop may refuse a PIN with status 200 and a `detail` that says why.
        validateStatus: ({ ok }, body) => ok && !body?.detail,
      }),
      extraOptions: { needs: [] },
      // The response may lack the PIN, or have it as a string.
      transformResponse: (place: PinInfo, _meta, pin) => ({ ...place, pin: Number(pin) }),
      onQueryStarted: (_pin, request) =>
        followRequest(request, {
          name: 'checkPin',
          attempt: requestPinInfo(),
          success: receiveValidatePin,
          error: ({ data }) => receiveErrorPinInfo(data),
        }),
    }),
  }),
});

export const { useLazyGetAppStatusQuery, useLazyGetStateListQuery, useLazyCheckPinQuery } = coreApi;
