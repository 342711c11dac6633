/*
 * Runs the search sheet with a real store and a test backend, from typing a text to the opened
 * catalogue and back. The helpers find elements by role or placeholder and read the store
 * directly; the tests check the screen, the route, the store and the requests that were sent.
 * Faults set with `backend.misbehave` fail, change or hold back responses, which makes the order
 * of events certain. Every test starts with a new store and an empty request log.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { PROMPT_DELAY_MS } from '@/api/catalog/handlePartListError';
import { getMainRoute, navigationRef } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { setLastCustomer } from '@/features/account/lastCustomer';
import { userApi } from '@/features/account/userApi';
import { getSmartSearch } from '@/features/vehicles/getSmartSearch';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { remoteConfig } from '@/platform/remoteConfig';
import { standIns } from '@/platform/standIns.web';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { MIN_SHEET_BLOCK_MS } from '@/ui/BottomSheet';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signIn } from '../../../../test/signIn';
import { waitForRequests } from '../../../../test/waitForRequests';
import { SearchSheet } from './SearchSheet';

const { categories, modifications, modelLines, plates } = seedIds;

/**
 * Replaced before each test. The getters below read the variable when they are called, so they see
 * the current store.
 */
let store = createStore();
const getSearch = () => store.getState().smartSearch;
const getToast = () => store.getState().alert.timeoutAlertParams?.message;
const getQuery = () => store.getState().parts.searchParameters;

/**
 * The field's placeholder changes to 'Type your query' once there is a reply. The pattern accepts
 * both, so the helper works before and after a search.
 */
const field = () => screen.findByPlaceholderText(/Search:|Type your query/);
const button = (name: string | RegExp) => screen.findByRole('button', { name });
const breadcrumb = (name: string) => screen.findByRole('link', { name });
const press = async (name: string | RegExp) => userEvent.press(await button(name));
const openTab = async (name: string) => userEvent.press(await screen.findByRole('tab', { name }));

async function open() {
  renderScreen(SearchSheet, { store });
  act(() => void store.dispatch(setSmartSearchVisibility(true)));
  await field();
}
/**
 * Clears the field first, as typing adds to the text that a previous search has left there.
 */
async function search(text: string) {
  const input = await field();
  await userEvent.clear(input);
  await userEvent.type(input, text, { submitEditing: true });
}
const isAt = (name: string) => waitFor(() => expect(getMainRoute()?.name).toBe(name));
/**
 * The sheet clears the term only in `onHide`. Waiting for null therefore waits until the sheet has
 * gone, not just until it starts to close.
 */
const isGone = () =>
  waitFor(() => expect(getSearch()).toMatchObject({ visible: false, term: null }));
/**
 * Keeps what follows the question mark: '/lookwell?term=oil+filter' becomes 'term=oil+filter'.
 */
const getSearchQueries = async () =>
  (await backend.requests('/lookwell')).map(({ path }) => path.replace(/.*\?/, ''));

beforeAll(() => remoteConfig.fetchAndActivate());
beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});
afterEach(() =>
  act(async () => {
    // Lets open requests finish before signing out, so that none of them reaches into the next
    // test. A failing sign-out is ignored.
    await waitForRequests(store);
    await auth.signOut().catch(() => undefined);
  }),
);

// The text names a car but no category, so the customer picks the category step by step. On return
// the search is repeated with the text and with the car that was found.
test('a result opens the catalogue, and on return the sheet offers other categories for the car', async () => {
  await open();
  await search('maruti swift');
  await press('Brake System');
  await press('Brake Pads');
  await press('Front Brake Pad Set');
  await press('2012');
  await press('Diesel');
  await isAt('Catalog');
  expect(getQuery()).toMatchObject({
    'filter[modelLine]': modelLines.swift,
    'filter[year]': expect.any(Number),
    'filter[modification]': expect.any(Number),
  });
  // The sheet must be gone before going back: it isn't resumed while it is still visible.
  await isGone();
  await backend.forgetRequests();

  act(() => navigationRef.goBack());
  expect(await breadcrumb('Brake Pads')).toBeOnTheScreen();
  const vehicle = getQuery()['filter[modification]'];
  // Exactly one request: returning to the route below the sheet resumes the search once.
  expect(await getSearchQueries()).toEqual([`term=maruti+swift&vehicle=${vehicle}`]);
  await userEvent.press(await breadcrumb('All Categories'));
  expect(await button('Steering')).toBeOnTheScreen();

  // Resuming has used up the saved search. After closing the sheet, another visit to the catalogue
  // and back must leave it closed.
  await press('Close');
  await isGone();
  act(() => navigationRef.navigate('Catalog'));
  act(() => navigationRef.goBack());
  expect(getSearch().visible).toBe(false);
});

test('a search isn’t resumed after another customer has signed in', async () => {
  setLastCustomer('first');
  await open();
  await search('engine oil for my swift');
  await isAt('Catalog');
  await isGone();
  setLastCustomer('second');
  act(() => navigationRef.goBack());
  await isAt('Home');
  // There is no event to wait for when nothing should happen, so the test gives the sheet 100 ms
  // in which it could wrongly open.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(getSearch().visible).toBe(false);
});

test('on return the sheet keeps the text, and a recent search reuses its stored result', async () => {
  await open();
  await search('engine oil for my swift');
  await isAt('Catalog');
  await isGone();
  act(() => navigationRef.goBack());
  expect(await field()).toHaveDisplayValue('engine oil for my swift');
  await backend.forgetRequests();

  // Typing adds the full stop to the text that is already in the field.
  await userEvent.type(await field(), '.');
  await press(/^Engine Oil/);
  await isAt('Catalog');
  expect(getQuery()).toMatchObject({ 'filter[category]': categories.fittingEveryCar });
  // The log was emptied after the return, so an empty list proves that the recent search sent no
  // request.
  expect(await getSearchQueries()).toEqual([]);
});

// Guards the layout effect in `SearchSheet`. React runs the effects of children before those of
// their parents, so a plain effect there would delete the search that `SearchContent` has just
// stored.
test('a search is also resumed if its result came before the sheet had opened', async () => {
  renderScreen(SearchSheet, { store });
  // React renders at the end of `act`: the sheet opens with the response already in the store.
  await act(() => store.dispatch(getSmartSearch({ term: 'engine oil for my swift' })));
  await isAt('Catalog');
  await isGone();
  act(() => navigationRef.goBack());
  expect(await field()).toHaveDisplayValue('engine oil for my swift');
});

test.each([
  ['finds parts', {}],
  ['needs points', { status: 422 }],
  ['is refused', { status: 400 }],
  ['fails', { status: 500 }],
] as const)(
  'a search for a part number that %s after the sheet was closed shows nothing',
  async (_, fault) => {
    // `isHeld` keeps the response back until `backend.behave()`, so that it arrives after the
    // sheet was closed.
    await backend.misbehave({ path: '/part/search', isHeld: true, ...fault });
    await open();
    await search('EK4508');
    // The request must have reached the backend before the sheet closes, or there would be no late
    // response to test.
    await waitFor(async () => expect(await backend.requests('/part/search')).toHaveLength(1));
    await press('Close');
    await isGone();
    await backend.behave();
    await act(() => waitForRequests(store));
    // Waits longer than the delay of the prompts. An earlier check would pass even if one were
    // about to appear.
    await act(() => new Promise((resolve) => setTimeout(resolve, PROMPT_DELAY_MS + 100)));
    expect(getMainRoute()?.name).toBe('Home');
    expect(getToast()).toBeUndefined();
    expect(store.getState().searchPoints).toMatchObject({ signIn: false, recharge: false });
  },
);

test('a search for a corrected text replaces the running one', async () => {
  // The path matches 'term=oil+filter' but not 'term=air+filter', so only the first search is
  // held.
  await backend.misbehave({ path: 'term=oil', isHeld: true });
  await open();
  await search('oil filter');
  await search('oil filter');
  await search('air filter');
  await waitFor(() => expect(getSearch().query?.term).toBe('air filter'));
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(getSearch()).toMatchObject({ visible: true, query: { term: 'air filter' } });
  // Three submits lead to two requests: the same text isn't sent again while its search is
  // running.
  expect(await getSearchQueries()).toEqual(['term=oil+filter', 'term=air+filter']);
});

// The sheet aborts its search in `onWillHide`, when it begins to close. Doing that in `onHide`
// would also hit the search for 'brake', which starts in between.
test('closing the sheet aborts its search, but keeps one that starts before the sheet is gone', async () => {
  await backend.misbehave({ path: 'term=oil', isHeld: true });
  await open();
  await search('oil filter');
  await press('Close');
  await act(() => store.dispatch(getSmartSearch({ term: 'brake' })));
  await act(() => new Promise((resolve) => setTimeout(resolve, MIN_SHEET_BLOCK_MS + 200)));
  expect(getSearch()).toMatchObject({ visible: true, query: { term: 'brake' } });
});

test.each([
  [{ status: 502, body: 'Bad gateway' }, 'Service temporarily unavailable. Try again later'],
  [{ status: 500 }, Messages.requestError],
] as const)('a search that fails with %j keeps its text for the next try', async (fault, text) => {
  await backend.misbehave({ path: '/lookwell', ...fault });
  await open();
  await search('oil filter');
  await waitFor(() => expect(getSearch().visible).toBe(false));
  await waitFor(() => expect(getToast()).toBe(text));
  // Waits until the content has been removed. Opening the sheet again then mounts it anew, and the
  // text must come from the store, which `onHide` leaves alone after an error.
  await waitFor(() => expect(screen.queryByText('Search Examples')).toBeNull());
  act(() => void store.dispatch(setSmartSearchVisibility(true)));
  expect(await field()).toHaveDisplayValue('oil filter');
});

test('the text of a failed search is cleared after a photo that isn’t recognised', async () => {
  // With `times: 1` only the first request fails; the second one gets a normal response.
  await backend.misbehave({ path: '/lookwell', status: 500, times: 1 });
  await open();
  await search('oil filter');
  await waitFor(() => expect(screen.queryByText('Search Examples')).toBeNull());
  await act(() => store.dispatch(getSmartSearch({ term: '' })));
  expect(await screen.findByText(Messages.imageNotRecognized)).toBeOnTheScreen();
  expect(await field()).toHaveDisplayValue('');
  expect(getMainRoute()?.name).toBe('Home');
});

// This search has a car but no text, and its failure mustn't be taken for a photo without a
// recognised category.
test('after a failed search for a car, the sheet doesn’t offer to try another photo', async () => {
  await backend.misbehave({ path: '/lookwell', status: 500, times: 1 });
  renderScreen(SearchSheet, { store });
  await act(() => store.dispatch(getSmartSearch({ vehicle: modifications.swift })));
  act(() => void store.dispatch(setSmartSearchVisibility(true)));
  expect(await screen.findByText('Search Examples')).toBeOnTheScreen();
  expect(screen.queryByText(Messages.imageNotRecognized)).toBeNull();
});

test('a photo sets the category, and the car from the text stays', async () => {
  standIns.setPhoto(new File(['photo'], 'oil-filter.jpg', { type: 'image/jpeg' }));
  await open();
  await search('maruti swift');
  await openTab('Detect category by photo');
  await press('UPLOAD PHOTO');
  expect(await button('Remove Oil Filter')).toBeOnTheScreen();
  // Both filters have a button to remove them, which shows that the new category was added to the
  // car and didn't replace it.
  expect(await button('Remove Swift')).toBeOnTheScreen();
});

test('a response with null filters and options shows its question', async () => {
  await backend.misbehave({ path: '/lookwell', nulls: ['filters', 'options'] });
  await open();
  await search('maruti swift');
  expect(await screen.findByText(/^Select the/)).toBeOnTheScreen();
});

test('the cars of the garage are offered first, and a number plate can select another', async () => {
  await signIn(store);
  // The cars must be in the store before the search: with an empty garage the car catalogue would
  // be the first tab.
  await store.dispatch(userApi.endpoints.getGarage.initiate());
  await open();
  await search('oil filter');
  expect(await screen.findByText(/Proceed with one of your cars/)).toBeOnTheScreen();
  await openTab('Car Catalog');
  expect(screen.getByText('Select the car maker (18)')).toBeOnTheScreen();

  await openTab('Number Plate');
  const plate = await screen.findByLabelText('Number plate');
  await userEvent.type(plate, plates.knownCar, { submitEditing: true });
  await isAt('Catalog');
  expect(getQuery()).toMatchObject({
    'filter[category]': categories.lowest,
    'filter[modelLine]': modelLines.swift,
  });
});

test('removing a car overrides one that the text may name', async () => {
  renderScreen(SearchSheet, { store });
  await act(() => store.dispatch(getSmartSearch({ term: 'brake', vehicle: modifications.swift })));
  await press(/^Remove Maruti Suzuki Swift/);
  // The removed car is sent as explicit values. If they were just left out, the text could bring a
  // car back.
  const search = 'term=brake&vehicle=-1&brand=-1&engineFuel=all';
  await waitFor(async () => expect((await getSearchQueries()).at(-1)).toBe(search));
});

// The two counts lie on both sides of a limit: up to 400 options appear as a plain list with their
// number in the heading, from 401 on as the category tree.
test.each([
  [400, 'Select the part (400)'],
  [401, 'Select the required category of part:'],
])('%d categories are shown under “%s”', async (count, heading) => {
  // The tree shows only categories whose names are among the options, so one option needs a name
  // that the shop has. 'Part 1' and the others just make up the number.
  const options = Array.from({ length: count }, (_, index) => ({
    content: index ? `Part ${index}` : 'Oil Filter',
    image: null,
    action: { select: '//x' },
  }));
  const question = { queryName: 'category', content: 'Select the part', options };
  await backend.misbehave({
    path: '/lookwell',
    body: { query: { term: 'parts' }, result: { question } },
  });
  await open();
  await search('parts');
  expect(await screen.findByText(heading)).toBeOnTheScreen();
  // A question about the category has no tabs for choosing a car.
  expect(screen.queryByRole('tab', { name: 'Car Catalog' })).toBeNull();
});
