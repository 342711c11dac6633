/*
 * Runs openSavedAnswer against a test backend and a navigator, and checks which page ends up in
 * front and what the store holds. The helper open dispatches a saved answer, waits for the store
 * to settle and returns the front page's name. Every test starts with a new store and navigator.
 * Some tests make the backend fail, send another body or hold its reply, to reach the other
 * branches.
 */
import { act, waitFor } from '@testing-library/react-native';
import { getMainRoute, push } from '@/api/navigationService';
import type { LookwellResult } from '@/api/records/lookwell';
import { setConnectionInfo } from '@/store/deviceActions';
import { setAggregationPageType } from '@/store/partsActions';
import { createStore } from '@/store/store';
import { landmarks } from '../../../../backend/seeds/landmarks';
import { backend } from '../../../../test/backend';
import { getJson } from '../../../../test/getJson';
import { settle } from '../../../../test/settle';
import { showNavigator } from '../../../../test/showNavigator';
import { openSavedAnswer } from './openSavedAnswer';

const { categories, modifications, carMakers, modelLines } = landmarks;
const CATEGORY = { 'filter[category]': categories.lowest };
const FACETS = '/catalog/aggregation/list';

/**
 * The plain case, with a category and a car that the backend's seeds know. Tests replace query or
 * result to get to the other cases.
 */
const answer: LookwellResult = {
  query: {
    category: categories.lowest,
    vehicle: modifications.swift,
    brand: carMakers.popular,
    line: modelLines.swift,
    year: 2012,
  },
  result: { answer: `/catalog/${categories.lowest}-oil-filter/${modifications.swift}-swift/` },
};

/**
 * Replaced before each test. getQuery reads the variable when it is called and so sees the current
 * store.
 */
let store = createStore();
const getQuery = () => store.getState().parts.searchParameters;

/** Does as the home page does, and gives the name of the page that is in front then. */
async function open(saved = answer) {
  await act(async () => {
    await store.dispatch(openSavedAnswer('oil filter swift', saved));
    await settle(store);
  });
  return getMainRoute()?.name;
}

beforeEach(async () => {
  store = createStore();
  store.dispatch(
    setConnectionInfo({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: null,
    }),
  );
  // 'Notifications' is there for the customer to go on to while a reply is held.
  showNavigator(['Home', 'Catalog', 'CatalogCategories', 'Notifications'], []);
});

test('the parts for the car are listed at once', async () => {
  expect(await open()).toBe('Catalog');
  expect(getQuery()).toMatchObject({
    ...CATEGORY,
    'filter[year]': 2012,
    'filter[modification]': modifications.swift,
  });
});

test('the parts are not those of a brand that was looked at before', async () => {
  store.dispatch(setAggregationPageType('brand'));
  // Drops the requests recorded so far, so that those read below come from this opening.
  await backend.forgetRequests();
  await open();
  const asked = [...(await backend.requests(FACETS)), ...(await backend.requests('/part/list'))];
  // The page type is taken from the path of each request, for facets and part lists alike, and
  // compared with a list of the same length that holds 'category' throughout.
  expect(asked.map(({ path }) => /pageType=(\w+)/.exec(path)?.[1])).toEqual(
    asked.map(() => 'category'),
  );
  expect(store.getState().parts.pageType).toBe('category');
});

test('without a car the parts for every car are', async () => {
  // A vehicle that isn't above zero counts as no car, so no modification filter may appear.
  const query = { category: categories.lowest, vehicle: -1 };
  expect(await open({ ...answer, query })).toBe('Catalog');
  expect(getQuery()).toMatchObject(CATEGORY);
  expect(getQuery()).not.toHaveProperty('filter[modification]');
});

test('a car that the shop names no more is looked for by the answer’s link', async () => {
  // This reply lists the cars of the model line, while the saved vehicle is changed to 1, which
  // isn't among them. With cars present but this one absent, the answer's link is followed.
  const others = { 'filter[modelLine]': modelLines.swift, type: 'modification' };
  const body = await getJson<object>(FACETS, others);
  await backend.misbehave({ path: FACETS, times: 1, body });
  const result = { answer: `/catalog/${categories.lowest}-oil-filter/` };
  await open({ query: { ...answer.query, vehicle: 1 }, result });
  await waitFor(() => expect(getMainRoute()?.name).toBe('CatalogCategories'));
});

test('a failure is told, and the customer stays', async () => {
  await backend.misbehave({ path: FACETS, status: 500 });
  expect(await open()).toBe('Home');
  expect(store.getState().alert.timeoutAlertParams).toMatchObject({ type: 'error' });
});

test('who has gone on isn’t called back', async () => {
  await backend.misbehave({ path: FACETS, isHeld: true });
  // Not awaited yet: the facets are held until behave is called, so waiting here would block the
  // test. The customer moves to another page in between, and the late reply must not replace it.
  const opening = open();
  await act(async () => push('Notifications'));
  await backend.behave();
  expect(await opening).toBe('Notifications');
});
