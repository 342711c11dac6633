/*
 * Dispatches the thunk with different profiles and compares what each analytics service was told,
 * as captured by the recorder. The cases are an existing customer with cars, a new customer with
 * almost no data, and the choice of phone number. Cars come from the store, so they must be
 * dispatched before the thunk runs, while the profile is passed as an argument.
 */
import type { CustomerAddress } from '@/api/records/customer';
import type { GarageCar } from '@/api/records/vehicles';
import { WEBSITE_HOST } from '@/config/constants';
import { recorder } from '@/platform/recorder.web';
import { receiveGarageCars } from '@/store/accountActions';
import { createStore } from '@/store/store';
import { sampleProfile } from '../../../../test/samples';
import { setUserInfoForAnalytics } from './setUserInfoForAnalytics';

/**
 * The ids 5, 2 and 3 differ from each other, so a swapped id would show up in the expected links.
 */
const car: GarageCar = {
  customer_vehicle_id: 9,
  car_maker_id: 5,
  car_maker_name: 'Tata',
  car_maker_slug: 'tata',
  model_line_id: 2,
  model_line_name: 'Nexon',
  model_line_slug: 'nexon',
  model_name: 'Nexon I',
  modification_id: 3,
  modification_name: 'XZ',
  modification_slug: 'xz',
  type_liters: '1.2',
  type_engine: 'Petrol',
  year: 2019,
  vin: '',
  image: '',
  oem_brand_url: '',
};

let store = createStore();

/** The last report to each service. */
const getReports = () => ({
  cleverTap: recorder.calls('cleverTap', 'setProfile').at(-1)?.[0],
  facebook: recorder.calls('facebook', 'setUserData').at(-1)?.[0],
  firebase: recorder.calls('analytics', 'setUserProperties').at(-1)?.[0],
});

// A new store drops the cars of the test before, and the cleared recorder keeps `getReports` from
// returning an older report.
beforeEach(() => {
  store = createStore();
  recorder.clear();
});

test('every service gets the same identity, and the first car where it has properties for one', () => {
  // The second car differs in its id and model name, so the expected `car_name` would not match if
  // it were picked.
  store.dispatch(receiveGarageCars([car, { ...car, customer_vehicle_id: 10, model_name: 'II' }]));
  store.dispatch(setUserInfoForAnalytics(sampleProfile));

  const id = String(sampleProfile.id);
  const { email } = sampleProfile;
  // Exact lists of calls: each service is given the id once, and as a string although the profile
  // holds a number.
  expect(recorder.calls('facebook', 'setUserId')).toEqual([[id]]);
  expect(recorder.calls('analytics', 'setUserId')).toEqual([[id]]);
  expect(recorder.calls('crashLog', 'setUserId')).toEqual([[id]]);
  expect(recorder.calls('crashLog', 'setAttributes')).toEqual([[{ email, name: 'Asha Patil' }]]);
  expect(recorder.calls('errorMonitor', 'setUser')).toEqual([[{ id, email }]]);

  // Built from the sample car: `car_id` joins modification id 3 with the slugs tata, nexon and xz.
  // `car_name` joins model line "Nexon", model "Nexon I" and modification "XZ". The link pairs
  // each slug with its id, as in tata-5.
  const carFacts = {
    car_id: '3-tata_nexon-xz/',
    car_name: 'Nexon Nexon I XZ',
    car_link: `${WEBSITE_HOST}/vehicles/tata-5/nexon-2/xz-3/`,
  };
  const phone = '+919876543210';
  const { cleverTap, facebook, firebase } = getReports();
  const facts = { Identity: id, Email: email, Phone: phone, BT: '2', bds: 'yes' };
  expect(cleverTap).toMatchObject({ ...carFacts, ...facts, car_id_link: 'nexon-2/' });
  // Without the third argument the customer isn't new, so the message subscriptions are left out
  // and not reported as false.
  expect(cleverTap).not.toHaveProperty('MSG-email');
  expect(facebook).toMatchObject({ phone, city: 'Pune', zip: '411001', country: 'IN' });
  expect(firebase).toMatchObject({ ...carFacts, vos_link: null, phone });
  // The thunk also puts the profile into the store.
  expect(store.getState().user).toMatchObject({ email, first_name: 'Asha' });
});

test('a new customer is subscribed to messages, and has no phone number, address or car', () => {
  store.dispatch(setUserInfoForAnalytics({ id: 7, email: 'new@tarvel.example' }, {}, true));
  const { cleverTap, facebook, firebase } = getReports();
  expect(cleverTap).toMatchObject({ bds: 'no', 'MSG-whatsapp': true, 'MSG-email': true });
  expect(cleverTap).not.toHaveProperty('Phone');
  expect(cleverTap).not.toHaveProperty('car_id');
  expect(facebook).not.toHaveProperty('country');
  // Firebase gets null for a missing car and empty strings for missing texts, whereas CleverTap's
  // properties are left out. `toStrictEqual` matters here, since `toEqual` would accept a key
  // whose value is undefined.
  const unknownCar = { car_id: null, car_name: null, car_link: null, vos_link: null };
  // The service refuses undefined values.
  expect(firebase).toStrictEqual({
    ...unknownCar,
    email: 'new@tarvel.example',
    name: '',
    surname: '',
    phone: '',
  });
});

// A number that has its country code passes unchanged. An empty one falls back to the shipping
// address, whose 9000000001 is reported with +91 in front.
test.each([
  ['+4915112345678', '+4915112345678'],
  ['', '+919000000001'],
])('the phone number "%s" is reported as %s', (phone, expected) => {
  const place = { address: 'MG Road', city: 'Pune', state: 'Maharashtra', pin: 411_001 };
  const shipping: CustomerAddress = {
    ...place,
    id: 1,
    type: 'shipping',
    is_default: true,
    phone: '9000000001',
  };
  // Replaces all the sample's addresses, so the fallback number can only come from this one.
  const profile = { ...sampleProfile, phone, addresses: { shipping } };
  store.dispatch(setUserInfoForAnalytics(profile));
  expect(getReports().firebase).toMatchObject({ phone: expected });
});
