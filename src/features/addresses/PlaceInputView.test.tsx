/*
 * Checks when the form asks for a map location and what a press on its button does. `open`
 * prepares the remote flag, the store and the profile, then renders the view; the presence of the
 * button stands for the whole block, which is rendered entirely or not at all.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { navigationRef } from '@/api/navigationService';
import { remoteConfig } from '@/platform/remoteConfig';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { setGooglePlacesUnavailable } from '@/store/serviceActions';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { sampleProfile } from '../../../test/samples';
import { GOOGLE_PLACES_ERROR_MESSAGE } from './openLocationPicker';
import { PlaceInputView } from './PlaceInputView';

/**
 * Only its presence matters here: a saved location makes the request unnecessary.
 */
const PUNE = { latitude: 18.5171, longitude: 73.8411 };

let store: AppStore;
/**
 * Returns null if the button is absent, where a `getBy` query would throw.
 */
const button = () => screen.queryByRole('button', { name: 'USE CURRENT LOCATION' });

/**
 * The two extra fields shape the profile and the remote flag; the rest goes to the view as props.
 */
interface Situation extends Partial<ComponentProps<typeof PlaceInputView>> {
  isCompany?: boolean;
  hasFlag?: boolean;
}

/**
 * The flag is activated before rendering, so the first render already uses it. Each call also
 * creates a new store.
 */
async function open({ isCompany = false, hasFlag = true, ...props }: Situation) {
  await backend.setRemoteConfig({ flag_geo_location: hasFlag });
  await remoteConfig.fetchAndActivate();
  store = createStore();
  store.dispatch(getProfileInfoSuccess({ ...sampleProfile, b2b: isCompany }));
  renderScreen(() => <PlaceInputView addressQuery="MG Road Pune" {...props} />, { store });
}

// Each row holds the end of the test's name, the situation and whether the button is expected. The
// flag is on unless a row turns it off.
test.each<[string, Situation, boolean]>([
  ['required for a company', { isCompany: true }, true],
  ['not required while the remote flag is off', { isCompany: true, hasFlag: false }, false],
  ['not required for a PIN without express delivery', { expressAvailable: false }, false],
  ['required for a PIN with express delivery', { expressAvailable: true }, true],
  [
    'required for an address with express delivery',
    { initialAddress: { delivery_params: { expressAvailable: true } } },
    true,
  ],
  [
    'not required for an address that has one',
    { isCompany: true, initialAddress: { geoLocation: PUNE } },
    false,
  ],
])('a map location is %s', async (_case, situation, isExpected) => {
  await open(situation);
  expect(button() !== null).toBe(isExpected);
});

test('the map opens at the typed address, unless Google is unavailable', async () => {
  await open({ isCompany: true, newAddress: true });
  // Has to follow `open`, which replaces the store.
  act(() => void store.dispatch(setGooglePlacesUnavailable(true)));
  await userEvent.press(screen.getByRole('button', { name: 'USE CURRENT LOCATION' }));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(GOOGLE_PLACES_ERROR_MESSAGE);
  screen.unmount();

  // The new store no longer has Google marked as unavailable, so the same press now reaches the
  // map.
  await open({ isCompany: true, newAddress: true });
  await userEvent.press(screen.getByRole('button', { name: 'USE CURRENT LOCATION' }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'LocationPicker',
    params: { address: 'MG Road Pune', newAddress: true, permissionGranted: true },
  });
});
