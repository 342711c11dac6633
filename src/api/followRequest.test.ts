/*
 * Checks that `followRequest` always brings a request to an end that the screens can see. The
 * first test gives several loading endpoints an unusable body and watches their states in the
 * store. The second sends a change that meets various faults, and checks whether its data is
 * refetched and which alert is shown. Both go through a real store and the test backend, so the
 * base query's checks of the response take part as well.
 */
import { Messages } from '@/config/Messages';
import { applySearchParameters } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { createStore, type AppDispatch } from '@/store/store';
import type { Fault } from '../../backend/control';
import { backend } from '../../test/backend';
import { waitForRequests } from '../../test/waitForRequests';
import { catalogApi } from './catalogApi';
import { followRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import { partApi } from './partApi';

const { getCategories, getModelLines, getPartList } = catalogApi.endpoints;
const { getSuppliers } = partApi.endpoints;

/**
 * One endpoint and where the store keeps its progress. The slices differ in how they record a
 * failure, some with a boolean and some with an error that is null at first, so each case brings
 * its own readers.
 */
interface Load {
  what: string;
  start: (dispatch: AppDispatch) => unknown;
  isWaiting: (state: RootState) => boolean;
  hasFailed: (state: RootState) => boolean;
}

test.each<Load>([
  {
    what: 'categories',
    start: (dispatch) => dispatch(getCategories.initiate()),
    isWaiting: ({ catalog }) => catalog.categoriesLoading,
    hasFailed: ({ catalog }) => catalog.categoriesError !== null,
  },
  {
    what: 'model lines',
    start: (dispatch) => dispatch(getModelLines.initiate({ 'filter[carMaker]': 1 })),
    isWaiting: ({ vehicles }) => vehicles.modelLinesIsFetching,
    hasFailed: ({ vehicles }) => vehicles.modelLinesError,
  },
  {
    what: 'offers',
    start: (dispatch) => dispatch(getSuppliers.initiate({ productId: 1 })),
    isWaiting: ({ product }) => product.suppliersIsFetching,
    hasFailed: ({ product }) => product.suppliersError !== null,
  },
  {
    what: 'parts',
    // The argument of `getPartList` is just a boolean, so the category has to be in the store
    // before the request starts.
    start(dispatch) {
      dispatch(applySearchParameters({ 'filter[category]': 3357 }, false));
      dispatch(getPartList.initiate(true));
    },
    isWaiting: ({ parts }) => parts.isFetching,
    hasFailed: ({ parts }) => parts.error,
  },
])('a response without its $what ends their loading state with an error', async (load) => {
  // RTK Query logs an error when it can't process a response.
  jest.spyOn(console, 'error').mockImplementation();
  // The response arrives normally, but its body is null. It therefore tests the path where a
  // request succeeds and its data can't be used.
  await backend.misbehave({ path: '/customer/api/', body: 'null' });
  const store = createStore();
  load.start(store.dispatch);
  // Nothing is awaited between the start and this check, so the loading state must be set
  // synchronously. Otherwise the later check that it has ended would prove little.
  expect(load.isWaiting(store.getState())).toBe(true);
  await waitForRequests(store);
  expect(load.isWaiting(store.getState())).toBe(false);
  expect(load.hasFailed(store.getState())).toBe(true);
});

/**
 * Returns a plain action, because `followRequest` dispatches whatever `reload` gives it. The
 * arguments of the calls are what the test compares.
 */
const reload = jest.fn(() => ({ type: 'reloaded' }));

const { changeThings } = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    changeThings: build.mutation<{ name?: string }, void>({
      query: () => ({ url: '/things', method: 'POST', body: {} }),
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'changeThings',
          // The returned function runs only when it is dispatched. With an empty body `name` is
          // undefined and nothing happens, but with `name: 7` the call of `trim` throws.
          // `followRequest` catches that and treats the response as invalid.
          success:
            ({ name }) =>
            () =>
              void name?.trim(),
          showAlert: true,
          reload,
        }),
    }),
  }),
}).endpoints;

/** The message after a lost response. */
const { responseLost } = Messages;

// `refetches` lists the expected first argument of each call of `reload`: `[true]` after a
// success, `[false]` after a failure that may have changed data, and an empty list where no
// refetch may happen. Failures without a usable response show the general message, the others the
// backend's `detail`.
test.each<[string, Partial<Fault>, { refetches: boolean[]; alert: string | null }]>([
  ['a success', { body: {} }, { refetches: [true], alert: null }],
  ['a lost connection', { isCutOff: true }, { refetches: [false], alert: responseLost }],
  ['a gateway’s time-out', { status: 504 }, { refetches: [false], alert: responseLost }],
  [
    'a response that breaks the `success` reaction',
    { body: { name: 7 } },
    { refetches: [false], alert: responseLost },
  ],
  ['a response that isn’t JSON', { body: '<html>' }, { refetches: [false], alert: responseLost }],
  [
    'a 404',
    { status: 404, body: { status: 404, detail: 'Gone' } },
    { refetches: [false], alert: 'Gone' },
  ],
  ['a 422', { status: 422, body: { status: 422, detail: 'No' } }, { refetches: [], alert: 'No' }],
  ['a 500', { status: 500, body: { status: 500, detail: 'Oh' } }, { refetches: [], alert: 'Oh' }],
])(
  'after %s, data is refetched only if it may have changed',
  async (_outcome, fault, { refetches, alert }) => {
    // The mock is shared by all cases, so the calls of the previous one must be dropped.
    reload.mockClear();
    await backend.misbehave({ path: '/things', ...fault });
    const store = createStore();
    await store.dispatch(changeThings.initiate());
    // The second argument is true throughout, since `changeThings` has no `subject` and so no
    // newer request can compete with it.
    expect(reload.mock.calls).toEqual(refetches.map((hasSucceeded) => [hasSucceeded, true]));
    expect(store.getState().alert.alertMessage).toBe(alert);
  },
);
