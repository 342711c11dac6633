import { AppState, type AppStateStatus } from 'react-native';
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { marketplaceApi } from './marketplaceApi';
import { setupRefetchListeners } from './setupRefetchListeners';

const PATH = '/location/state-list';
const testApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({ read: build.query<unknown, void>({ query: () => PATH }) }),
});

test('a query is refetched when the app goes online or returns to the foreground', async () => {
  const store = createStore();
  const listen = jest.mocked(AppState.addEventListener);
  listen.mockClear();
  const stop = setupRefetchListeners(store.dispatch);
  const changeAppState = (state: AppStateStatus) => listen.mock.lastCall?.[1](state);

  const subscriptionOptions = { refetchOnReconnect: true, refetchOnFocus: true };
  await store.dispatch(testApi.endpoints.read.initiate(undefined, { subscriptionOptions }));
  const settled = () => Promise.all(store.dispatch(testApi.util.getRunningQueriesThunk()));
  const countRequests = async () => {
    await settled();
    return (await backend.requests(PATH)).length;
  };
  expect(await countRequests()).toBe(1);

  standIns.setConnection('offline');
  standIns.setConnection('online');
  expect(await countRequests()).toBe(2);
  standIns.setConnection('online');
  expect(await countRequests()).toBe(2);

  changeAppState('background');
  expect(await countRequests()).toBe(2);
  changeAppState('active');
  expect(await countRequests()).toBe(3);

  stop();
});
