/*
 * Drives the map screen against a fake backend and a simulated device position, and checks where
 * the map opens, when CONFIRM is accepted and how many address lookups are sent. A test opens the
 * screen with route params, may move the map with `moveTo`, and reads the outcome from the screen,
 * the store or the `goBack` mock. Addresses serve as evidence of the map's position, since each
 * place used here has its own.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { settings } from '@/config/settings';
import type { ScreenProps } from '@/navigation/routes';
import { remoteConfig } from '@/platform/remoteConfig';
import { standIns } from '@/platform/standIns.web';
import { setGeolocationResult } from '@/store/accountActions';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { LocationPicker } from './LocationPicker';
import { GOOGLE_PLACES_ERROR_MESSAGE } from './openLocationPicker';
import type { AddressesRoutes } from './routes';

type Navigation = ScreenProps<'LocationPicker'>['navigation'];

const PUNE = { latitude: 18.5171, longitude: 73.8411 };
/**
 * Lies outside India, so CONFIRM has to refuse it. Tests also start here before moving to Pune:
 * the text 'Layaku Marg' tells them that the first lookup has ended.
 */
const KATHMANDU = { latitude: 27.7043, longitude: 85.3074 };
const PUNE_ADDRESS = /^759\/5 Fergusson College Road/;

let store: AppStore;
const user = () => store.getState().user;
const toast = () => store.getState().alert.timeoutAlertParams?.message;
const confirmButton = () => screen.getByRole('button', { name: 'CONFIRM' });
/**
 * The screen goes back once a location is accepted, so the calls of this mock show whether CONFIRM
 * succeeded.
 */
const goBack = jest.fn();
const navigation = { goBack, isFocused: () => true } as unknown as Navigation;
/**
 * The wrapper component lets the screen receive the mock navigation above together with the given
 * params.
 */
const open = (params?: AddressesRoutes['LocationPicker']) =>
  renderScreen(
    () => (
      <LocationPicker
        route={{ key: 'picker', name: 'LocationPicker', params }}
        navigation={navigation}
      />
    ),
    { store },
  );

/**
 * Plays a whole gesture: 'drag' sets the map in motion, and 'regionChangeEnd' settles it at the
 * new centre. A test that fires only 'drag' leaves the map moving.
 */
async function moveTo(at: typeof PUNE) {
  const region = { ...at, latitudeDelta: 0.001, longitudeDelta: 0.001 };
  const map = await screen.findByLabelText('Map');
  fireEvent(map, 'drag');
  fireEvent(map, 'regionChangeEnd', region, { isGesture: true });
}

beforeEach(async () => {
  store = createStore();
  // The mock is shared by all tests, so calls from an earlier one would be counted.
  goBack.mockClear();
  standIns.setPermission('location', 'granted');
  await backend.forgetRequests();
  await backend.setRemoteConfig({ config_geo_location: null });
});

test('the map opens at the saved location, the device’s position or the last chosen location', async () => {
  // The text 'undefined' counts as no address, which leaves the saved location to decide.
  open({ address: 'undefined', initialAddress: { geoLocation: PUNE } });
  expect(await screen.findByText(PUNE_ADDRESS)).toBeOnTheScreen();
  screen.unmount();

  // Google doesn't know the address, so the map opens at the device's position.
  standIns.setPosition({ latitude: 9.9816, longitude: 76.2756 });
  // A given address takes precedence over the saved location even if it can't be found: the map
  // goes to the device's position at 14 Marine Drive, not to Pune.
  open({ address: 'Nowhere at all', initialAddress: { geoLocation: PUNE } });
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  expect(await screen.findByText(/^14 Marine Drive/)).toBeOnTheScreen();
  screen.unmount();

  // Coordinates in the store win over the address param. The address passed next is one the map
  // could find, yet it opens in Pune.
  store.dispatch(setGeolocationResult({ geolocationCoordinates: PUNE }));
  open({ address: '14 Marine Drive 682031' });
  expect(await screen.findByText(PUNE_ADDRESS)).toBeOnTheScreen();
});

test('a chosen suggestion is found by its text if the request with its id fails', async () => {
  await backend.misbehave({ path: '/google-places/', status: 403 });
  // The device is elsewhere on purpose: if the map fell back to its position instead of searching
  // for the text, the address would be 14 Marine Drive.
  standIns.setPosition({ latitude: 9.9816, longitude: 76.2756 });
  open({ placeId: 'place-2', address: 'Deccan Gymkhana, Pune' });
  // The search field below the map shows the address, too.
  expect(await screen.findAllByText(PUNE_ADDRESS)).toHaveLength(2);
});

test('a location abroad is rejected, and none can be confirmed while the map moves', async () => {
  open({ initialAddress: { geoLocation: PUNE } });
  // The gesture is left unfinished, so the press on CONFIRM that follows must do nothing.
  fireEvent(await screen.findByLabelText('Map'), 'drag');
  await userEvent.press(confirmButton());
  expect(goBack).not.toHaveBeenCalled();
  await moveTo(KATHMANDU);
  await userEvent.press(confirmButton());
  await waitFor(() => expect(toast()).toBe('Only Indian addresses are supported.'));
  // The refused coordinates must not reach the store either.
  expect(user()).toMatchObject({ geolocationCoordinates: null, geolocationConfirmed: false });
});

test('one request finds the address after a drag, and one at the device’s position', async () => {
  standIns.setPosition({ latitude: 9.9816, longitude: 76.2756 });
  open({ initialAddress: { geoLocation: KATHMANDU } });
  await screen.findByText(/^Layaku Marg/);
  await moveTo(PUNE);
  await screen.findByText(PUNE_ADDRESS);
  await userEvent.press(screen.getByRole('button', { name: 'Show my location' }));
  await screen.findByText(/^14 Marine Drive/);
  // Wait as long as a second request would take to be sent.
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  // Kathmandu at the start, Pune after the drag and the device's position make three. If moving
  // the map to the device's position caused another lookup, there would be four.
  expect(await backend.requests('latlng')).toHaveLength(3);
});

test('a location whose address fails to load is confirmed without the address', async () => {
  open({ initialAddress: { geoLocation: KATHMANDU } });
  // The first lookup has to end before failures are switched on, or it would fail as well.
  await screen.findByText(/^Layaku Marg/);
  await backend.misbehave({ path: 'latlng', status: 500 });
  await moveTo(PUNE);
  await waitFor(() => expect(toast()).toBe(GOOGLE_PLACES_ERROR_MESSAGE));
  expect(store.getState().service.isGooglePlacesUnavailable).toBe(true);
  await userEvent.press(confirmButton());
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  // The coordinates are enough to confirm. The result is null and not the address found earlier
  // for Kathmandu, which would contradict them.
  expect(user()).toMatchObject({
    geolocationCoordinates: PUNE,
    geolocationResult: null,
    geolocationConfirmed: true,
  });
});

test('in production, a location in a country for testers is rejected', async () => {
  const abroad = {
    formatted_address: 'Khreshchatyk 1, Kyiv, Ukraine',
    address_components: [{ long_name: 'Ukraine', short_name: 'UA', types: ['country'] }],
    geometry: { location: { lat: 50.45, lng: 30.52 } },
  };
  // Each lookup now answers with an address in Ukraine, although the map is in Pune: the country
  // is judged by the reply, not by the coordinates.
  await backend.misbehave({ path: 'latlng', body: { status: 'OK', results: [abroad] } });
  open({ initialAddress: { geoLocation: PUNE } });
  await screen.findByText(/Kyiv/);
  // The switch comes after the address is on the screen, so the test covers the check made when
  // CONFIRM is pressed.
  const environment = jest.replaceProperty(settings as { ENV: string }, 'ENV', 'production');
  await userEvent.press(confirmButton());
  await waitFor(() => expect(toast()).toBe('Only Indian addresses are supported.'));
  environment.restore();
});

test('if Google refuses the request, no location can be confirmed', async () => {
  const refusal = { status: 'OVER_QUERY_LIMIT', error_message: 'Too many questions', results: [] };
  await backend.misbehave({ path: 'latlng', body: refusal });
  open();
  await waitFor(() => expect(store.getState().service.isGooglePlacesError).toBe(true));
  expect(toast()).toBe(GOOGLE_PLACES_ERROR_MESSAGE);
  expect(confirmButton()).toBeDisabled();
  // A refusal isn't followed by another attempt.
  expect(await backend.requests('latlng')).toHaveLength(1);
});

test('with `disableMapDragendGeocode`, the address is loaded only on request or on CONFIRM', async () => {
  const config = {
    disableMapDragendGeocode: true,
    disablePlaceInput: true,
    textLinkShowLocation: 'Where?',
  };
  // The settings travel as a JSON string within the remote config, and have to be active before
  // the screen opens.
  await backend.setRemoteConfig({ config_geo_location: JSON.stringify(config) });
  await remoteConfig.fetchAndActivate();
  open({ initialAddress: { geoLocation: KATHMANDU } });
  // No address is loaded at the start: the link with the configured text takes its place until it
  // is pressed.
  await userEvent.press(await screen.findByRole('button', { name: 'Where?' }));
  expect(await screen.findByText(/^Layaku Marg/)).toBeOnTheScreen();
  expect(screen.queryByText('Start typing your address')).toBeNull();

  await moveTo(PUNE);
  // The link returns after the move, because the loaded address belongs to the previous position.
  expect(await screen.findByRole('button', { name: 'Where?' })).toBeOnTheScreen();
  await userEvent.press(confirmButton());
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  // CONFIRM has to load the address itself here, as the link wasn't pressed again after the move
  // to Pune.
  expect(user().geolocationResult).toMatchObject({
    formatted_address: expect.stringMatching(PUNE_ADDRESS),
  });
});

test('a saved location is shown without a CONFIRM button', async () => {
  // `viewCoordinates` decides alone: even with `needConfirm` the map is only for viewing, and no
  // address is looked up.
  open({ viewCoordinates: PUNE, needConfirm: true });
  expect(await screen.findByLabelText('Map')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'CONFIRM' })).toBeNull();
  expect(await backend.requests('/google-')).toEqual([]);
});
