/*
 * Runs the address search screen against a fake backend and checks how typed text becomes
 * requests, suggestions and a route to the map. Before each test the store is new, the request log
 * is cleared and the remote config holds no location settings. The tests then look at the logged
 * requests, the store's service flags and the places on the screen.
 */
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigationRef } from '@/api/navigationService';
import { remoteConfig } from '@/platform/remoteConfig';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { LocationAutocomplete } from './LocationAutocomplete';
import { GOOGLE_PLACES_ERROR_MESSAGE } from './openLocationPicker';

const AUTOCOMPLETE = 'place/autocomplete';

let store: AppStore;
const field = () => screen.findByPlaceholderText('Start typing your address');
const type = async (text: string) => fireEvent.changeText(await field(), text);

beforeEach(async () => {
  store = createStore();
  await backend.forgetRequests();
  // The value has to be set before it is fetched and activated, or the previous settings would
  // become active.
  await backend.setRemoteConfig({ config_geo_location: null });
  await remoteConfig.fetchAndActivate();
});
const open = (searchTerm?: string) =>
  renderScreen(LocationAutocomplete, {
    store,
    name: 'LocationAutocomplete',
    params: { searchTerm },
  });

test('fast typing sends one request, and the chosen suggestion opens the map', async () => {
  open('Pune');
  const input = await field();
  expect(input).toHaveDisplayValue('Pune');
  // The three texts follow each other without a pause, so 'Pu' and 'Pun' should be overtaken
  // before a request is sent.
  for (const text of ['Pu', 'Pun', 'Pune j']) fireEvent.changeText(input, text);
  await userEvent.press(await screen.findByText('Pune Junction'));
  const sent = await backend.requests(AUTOCOMPLETE);
  // The pattern matches a whole input of 'Pu' or 'Pun' only: in 'Pune' an 'e' follows, not '&' or
  // the end.
  expect(sent.filter(({ path }) => /input=Pun?(&|$)/.test(path))).toEqual([]);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'LocationPicker',
    params: { placeId: 'place-3', address: expect.stringMatching(/^Pune Junction, .*411001/) },
  });
});

test('late suggestions don’t replace those for the newer text', async () => {
  open();
  await backend.misbehave({ path: AUTOCOMPLETE, isHeld: true, times: 1 });
  await type('Kochi');
  // The request for 'Kochi' has to be the held one, so it must be logged before the next text is
  // typed.
  await waitFor(async () => expect(await backend.requests(AUTOCOMPLETE)).toHaveLength(1));
  await type('Junction');
  expect(await screen.findByText('Pune Junction')).toBeOnTheScreen();
  await backend.behave();
  await type('Junction Pune');
  // A third search gives the released answer for 'Kochi' time to arrive and do damage before the
  // last check.
  await waitFor(async () => expect(await backend.requests(AUTOCOMPLETE)).toHaveLength(3));
  expect(screen.queryByText('Marine Drive Kochi')).toBeNull();
});

test('places found for another text don’t stay when Google can’t be reached', async () => {
  open();
  await type('Junction');
  expect(await screen.findByText('Pune Junction')).toBeOnTheScreen();
  await backend.misbehave({ path: AUTOCOMPLETE, isCutOff: true });
  await type('Kochi');
  await waitFor(() => expect(store.getState().service.isGooglePlacesUnavailable).toBe(true));
  expect(await screen.findByText('Use a map to find your location')).toBeOnTheScreen();
  expect(screen.queryByText('Pune Junction')).toBeNull();
});

test('a refusal by Google shows an error, and clearing the field sends no request', async () => {
  const refusal = { status: 'REQUEST_DENIED', error_message: 'No such key', predictions: [] };
  await backend.misbehave({ path: AUTOCOMPLETE, body: refusal });
  open();
  await type('Pune');
  await waitFor(() => expect(store.getState().service.isGooglePlacesError).toBe(true));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(GOOGLE_PLACES_ERROR_MESSAGE);
  await userEvent.press(await screen.findByRole('button', { name: 'Clear' }));
  expect(screen.queryByText('Use a map to find your location')).toBeNull();
  // The one request is that for 'Pune': clearing the field adds none.
  expect(await backend.requests(AUTOCOMPLETE)).toHaveLength(1);
});
