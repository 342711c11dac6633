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

interface Load {
  what: string;
  ask: (dispatch: AppDispatch) => unknown;
  isWaiting: (state: RootState) => boolean;
  hasFailed: (state: RootState) => boolean;
}

test.each<Load>([
  {
    what: 'categories',
    ask: (dispatch) => dispatch(getCategories.initiate()),
    isWaiting: ({ catalog }) => catalog.categoriesLoading,
    hasFailed: ({ catalog }) => catalog.categoriesError !== null,
  },
  {
    what: 'model lines',
    ask: (dispatch) => dispatch(getModelLines.initiate({ 'filter[carMaker]': 1 })),
    isWaiting: ({ vehicles }) => vehicles.modelLinesIsFetching,
    hasFailed: ({ vehicles }) => vehicles.modelLinesError,
  },
  {
    what: 'offers',
    ask: (dispatch) => dispatch(getSuppliers.initiate({ productId: 1 })),
    isWaiting: ({ product }) => product.suppliersIsFetching,
    hasFailed: ({ product }) => product.suppliersError !== null,
  },
  {
    what: 'parts',
    ask(dispatch) {
      dispatch(applySearchParameters({ 'filter[category]': 3357 }, false));
      dispatch(getPartList.initiate(true));
    },
    isWaiting: ({ parts }) => parts.isFetching,
    hasFailed: ({ parts }) => parts.error,
  },
])('a response without its $what ends their loading state with an error', async (load) => {
  // RTK Query logs an error when it can't process a response.
  jest.spyOn(console, 'error').mockImplementation();
  await backend.misbehave({ path: '/customer/api/', body: 'null' });
  const store = createStore();
  load.ask(store.dispatch);
  expect(load.isWaiting(store.getState())).toBe(true);
  await waitForRequests(store);
  expect(load.isWaiting(store.getState())).toBe(false);
  expect(load.hasFailed(store.getState())).toBe(true);
});

const reload = jest.fn(() => ({ type: 'reloaded' }));

const { changeThings } = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    changeThings: build.mutation<{ name?: string }, void>({
      query: () => ({ url: '/things', method: 'POST', body: {} }),
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'changeThings',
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
const { answerLost } = Messages;

test.each<[string, Partial<Fault>, { asks: boolean[]; tells: string | null }]>([
  ['a success', { body: {} }, { asks: [true], tells: null }],
  ['a lost connection', { isCutOff: true }, { asks: [false], tells: answerLost }],
  ['a gateway’s time-out', { status: 504 }, { asks: [false], tells: answerLost }],
  [
    'a response that breaks the `success` reaction',
    { body: { name: 7 } },
    { asks: [false], tells: answerLost },
  ],
  ['a response that isn’t JSON', { body: '<html>' }, { asks: [false], tells: answerLost }],
  [
    'a 404',
    { status: 404, body: { status: 404, detail: 'Gone' } },
    { asks: [false], tells: 'Gone' },
  ],
  ['a 422', { status: 422, body: { status: 422, detail: 'No' } }, { asks: [], tells: 'No' }],
  ['a 500', { status: 500, body: { status: 500, detail: 'Oh' } }, { asks: [], tells: 'Oh' }],
])(
  'after %s, data is refetched only if it may have changed',
  async (_outcome, fault, { asks, tells }) => {
    reload.mockClear();
    await backend.misbehave({ path: '/things', ...fault });
    const store = createStore();
    await store.dispatch(changeThings.initiate());
    expect(reload.mock.calls).toEqual(asks.map((hasSucceeded) => [hasSucceeded, true]));
    expect(store.getState().alert.alertMessage).toBe(tells);
  },
);
