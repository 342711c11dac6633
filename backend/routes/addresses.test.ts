/*
 * Tests the address routes through requests: which address is the default, what is stored for a
 * PIN, and which flags an address check turns to false. The tests that add addresses each use a
 * new customer with an e-mail address of its own, so that they don't share a list.
 */
import type { CustomerAddress, CustomerProfile } from '../../src/api/records/customer';
import { requestAsCustomer, requestAsNewCustomer } from '../../test/requestAsCustomer';
import type { AddressCheckArgs } from '../customers/addresses';
import { EMAILS } from '../seeds/customers';

/**
 * It passes the state check beside PIN 411018, so the case that uses it fails on uniqueness alone.
 */
const GST_OF_VIKRAM = '27ABCPM1234F1Z5';

test('there is always one default address of each type, and the profile follows it', async () => {
  const ask = await requestAsNewCustomer('mover@tarvel.example');
  const add = (pin: string, is_default?: boolean) =>
    ask('POST', '/customer/profile/address', {
      type: 'shipping',
      address: '1 Station Road',
      pin,
      is_default,
    });
  // Returns the PINs of all default addresses, so comparing them with a list of one proves that
  // there is exactly one default.
  const defaults = async () => {
    const { body } = await ask('GET', '/customer/address/list/shipping');
    const { items } = body as { items: CustomerAddress[] };
    const profile = (await ask('GET', '/customer/profile')).body as CustomerProfile;
    const pins = items.filter(({ is_default }) => is_default).map(({ pin }) => pin);
    expect(profile.addresses?.shipping?.pin).toBe(pins[0]);
    return { pins, items };
  };

  // Although false is sent, the first address of a type becomes the default.
  await add('110001', false);
  expect((await defaults()).pins).toEqual([110001]);
  await add('400001', true);
  const { pins, items } = await defaults();
  expect(pins).toEqual([400001]);

  const [delhi, mumbai] = items;
  const path = (address?: CustomerAddress) => `/customer/profile/address/${address?.id}`;
  // A default address can't be deleted. Once the other one has taken over, the same request
  // succeeds.
  expect((await ask('DELETE', path(mumbai))).status).toBe(409);
  await ask('PUT', path(delhi), { type: 'shipping', is_default: true });
  expect((await defaults()).pins).toEqual([110001]);
  expect((await ask('DELETE', path(mumbai))).status).toBe(200);
});

test('an address is stored as it was sent, without the city and state of its PIN', async () => {
  const ask = await requestAsNewCustomer('hurried@tarvel.example');
  await ask('POST', '/customer/profile/address', { type: 'billing', address: 'X', pin: '682031' });
  const { body } = await ask('GET', '/customer/address/list/billing');
  expect(body).toMatchObject({ items: [{ pin: 682031, city: '', state: '' }] });
});

test.each<[string, AddressCheckArgs, string[]]>([
  ['a PIN alone', { pin: 682031 }, []],
  ['an unknown PIN', { pin: 999999 }, ['pin_exist']],
  ['a PIN of another state', { pin: 682031, state: 'Goa' }, ['pin_belong_state']],
  ['the GST of somebody else', { pin: 411018, gst: GST_OF_VIKRAM }, ['gst_unique']],
  ['a GST of another state', { pin: 110001, gst: '27ABCPM9999F1Z5' }, ['gst_belong_state']],
  ['a malformed GST', { pin: 411018, gst: '27ABCDEFGHIJKLM' }, ['gst_valid']],
])('an address check reports what is wrong with %s', async (_, args, refused) => {
  const ask = await requestAsCustomer(EMAILS.plain);
  const { body } = await ask('POST', '/customer/address/check', args);
  // Only flags that are exactly false count, so other fields in the answer don't disturb the
  // comparison.
  const flags = Object.entries(body as object).filter(([, isGood]) => isGood === false);
  expect(flags.map(([name]) => name)).toEqual(refused);
});
