/*
 * Folds lists of real actions through the reducer, starting from `initialState`, and checks the
 * state that comes out. The cases follow whole flows, such as a sign-in from its request to the
 * loaded profile, because what matters is which fields an action leaves alone as much as which
 * ones it sets. `toMatchObject` checks just the named fields, while `toEqual` compares the whole
 * state and so also catches leftovers.
 */
import type { GarageCar } from '@/api/records/vehicles';
import { sampleProfile } from '../../test/samples';
import {
  clearUserInfo,
  completeOnboarding,
  getAddressByTypeAttempt,
  getAddressByTypeError,
  getAddressByTypeSuccess,
  getProfileInfoSuccess,
  receiveErrorAuth,
  receiveErrorGarageCars,
  receiveGarageCars,
  receiveNewToken,
  requestAuth,
  requestGarageCars,
  setGeolocationResult,
  setUserData,
  setUserInfo,
  signInSocialAttempt,
  signInSocialError,
  updateProfileAttempt,
  updateProfileError,
} from './accountActions';
import { setManualSearchList } from './smartSearchActions';
import { initialState, userReducer, type UserState } from './userReducer';

/**
 * Taken from the reducer's own signature, so an action type added there is accepted here without
 * another edit.
 */
type UserAction = Parameters<typeof userReducer>[1];
/**
 * `reduce` also passes an index and the array, which the reducer ignores because it declares two
 * parameters.
 */
const userAfter = (...actions: UserAction[]): UserState =>
  actions.reduce(userReducer, initialState);

const expiry = '2030-01-01T10:00:00Z';
/**
 * The order matters: `requestAuth` raises `isFetching`, `setUserInfo` lowers it and stores the
 * token, then the identity fields and the full profile arrive through two separate actions.
 */
const signIn = [
  requestAuth(),
  setUserInfo('asha@example.com', 'token-1', '', 'Bearer', expiry),
  setUserData(sampleProfile),
  getProfileInfoSuccess(sampleProfile),
];
/**
 * The reducer stores cars without reading them, so one field and a cast are enough.
 */
const car = { customer_vehicle_id: 5 } as GarageCar;
const address = sampleProfile.addresses?.shipping;

test('signing in and out leaves only what belongs to the device', () => {
  const signedIn = [
    ...signIn,
    completeOnboarding(),
    setManualSearchList([{ term: 'brake pad' }]),
    setGeolocationResult({ geolocationConfirmed: true }),
    receiveGarageCars([car]),
    getAddressByTypeSuccess('shipping', address ? [address] : []),
  ];
  expect(userAfter(...signedIn)).toMatchObject({
    access_token: 'token-1',
    tokenExpires: expiry,
    first_name: 'Asha',
    profile: sampleProfile,
    isFetching: false,
    garageCars: [car],
    shippingAddress: [address],
  });
  // The whole state is compared, so a customer field that survived the sign-out would fail here.
  expect(userAfter(...signedIn, clearUserInfo())).toEqual({
    ...initialState,
    onboarding: true,
    manualSearchList: [{ term: 'brake pad' }],
    geolocationConfirmed: true,
  });
});

test('a renewed token replaces the old one', () => {
  const renewed = userAfter(
    ...signIn,
    receiveNewToken('token-2', 'Bearer', '', '2030-01-01T11:00:00Z'),
  );
  expect(renewed).toMatchObject({ access_token: 'token-2', tokenExpires: '2030-01-01T11:00:00Z' });
});

test('a refused social sign-in stops loading and stores the error', () => {
  const refused = userAfter(signInSocialAttempt(), signInSocialError('Taken'));
  expect(refused).toMatchObject({ isFetching: false, signInSocialError: 'Taken' });
});

test('a refused sign-in ends the wait and shows why, until the next attempt', () => {
  const refused = userAfter(requestAuth(), receiveErrorAuth('Invalid password'));
  expect(refused).toMatchObject({ isFetching: false, authError: 'Invalid password' });
  expect(userReducer(refused, requestAuth())).toMatchObject({ isFetching: true, authError: '' });
});

test('a profile changes only the identity fields that it carries', () => {
  // The key is removed, not set to undefined: the reducer asks whether a field is present, not
  // what it holds.
  const { phone: _phone, ...withoutPhone } = sampleProfile;
  const user = userAfter(...signIn, setUserData({ ...withoutPhone, first_name: 'Usha' }));
  expect(user).toMatchObject({ first_name: 'Usha', phone: sampleProfile.phone });
  expect(user).not.toHaveProperty('id');
});

test('a garage that fails to load keeps its cars', () => {
  const error = { detail: 'Out of order' };
  // The cars are loaded first so that the failed second load has something to keep.
  const failed = [receiveGarageCars([car]), requestGarageCars(), receiveErrorGarageCars(error)];
  expect(userAfter(...failed)).toMatchObject({
    garageCars: [car],
    garageCarsLoading: false,
    garageCarsError: error,
  });
});

test('an address list is empty from its request on and leaves the other kind alone', () => {
  // The same address under the other type, so the two lists can be told apart in the result.
  const billing = address ? [{ ...address, type: 'billing' as const }] : [];
  const failed = userAfter(
    getAddressByTypeSuccess('billing', billing),
    getAddressByTypeSuccess('shipping', address ? [address] : []),
    getAddressByTypeAttempt('shipping'),
    getAddressByTypeError('shipping', {}),
  );
  // The shipping list was filled before the attempt, so its emptiness shows that the attempt
  // cleared it and the error didn't restore it.
  expect(failed).toMatchObject({
    shippingAddress: [],
    billingAddress: billing,
    getShippingAddressIsFetching: false,
    updateProfileIsFetching: false,
  });
});

test('a failed profile update ends the wait', () => {
  expect(userAfter(updateProfileAttempt(), updateProfileError())).toEqual(initialState);
});

test('setGeolocationResult changes only the fields that it is given', () => {
  const geolocationCoordinates = { latitude: 18.5, longitude: 73.8 };
  // The second action leaves out the coordinates, which keeps them, but names `geolocationResult`
  // with undefined, which overwrites the initial null.
  const picked = userAfter(
    setGeolocationResult({ geolocationCoordinates, geolocationConfirmed: true }),
    setGeolocationResult({ geolocationConfirmed: false, geolocationResult: undefined }),
  );
  expect(picked).toMatchObject({ geolocationCoordinates, geolocationConfirmed: false });
  expect(picked.geolocationResult).toBeUndefined();
});
