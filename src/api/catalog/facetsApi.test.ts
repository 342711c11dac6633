/*
 * Checks that the time limit of a request clears the loading flag of the facets when the backend
 * never answers and nobody is subscribed.
 */
import { waitFor } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { catalogApi } from '../catalogApi';
import { DEFAULT_TIMEOUT } from '../RequestOptions';

const FACETS = '/catalog/aggregation/';

afterEach(() => jest.useRealTimers());

test('facets that never arrive stop loading, also if their screen was closed at once', async () => {
  await backend.misbehave({ path: FACETS, isHeld: true });
  // With `advanceTimers` the fake clock also moves along with real time, so polling and requests
  // go on until the test jumps ahead.
  jest.useFakeTimers({ advanceTimers: true });
  const { dispatch, getState } = createStore();
  const params = { 'filter[category]': 3357 };
  dispatch(catalogApi.endpoints.getAggregationParts.initiate({ params })).unsubscribe();
  await waitFor(async () => expect(await backend.requests(FACETS)).toHaveLength(1));
  expect(getState().parts.aggregationFetching).toBe(true);
  await jest.advanceTimersByTimeAsync(DEFAULT_TIMEOUT);
  await waitFor(() => expect(getState().parts.aggregationFetching).toBe(false));
});
