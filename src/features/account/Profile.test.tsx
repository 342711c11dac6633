/*
 * Checks which name and phone number the summary shows, and that a press on an entry opens the
 * editing screen. Each case lays its changes over the sample profile in a new store, then finds
 * the entries as buttons by their accessible names.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import type { CustomerProfile } from '@/api/records/customer';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { createStore } from '@/store/store';
import { renderScreen } from '../../../test/renderScreen';
import { sampleProfile } from '../../../test/samples';
import { Profile } from './Profile';

/**
 * The screen falls back with `||`, so these falsy values make it turn to the shipping address.
 */
const NAMELESS = { first_name: '', last_name: '', phone: '' };
const home = sampleProfile.addresses?.shipping;
const shipping = home && { ...home, first_name: 'Ravi', last_name: 'Rao', phone: '9000000011' };

test.each<[string, Partial<CustomerProfile>, string[]]>([
  ['the profile’s name and phone number', {}, ['Name: Asha Patil', 'Phone: +91 9876543210']],
  ['a phone number with its country code', { phone: '+919876543210' }, ['Phone: +919876543210']],
  [
    'the address’s name and phone number if the profile has none',
    { ...NAMELESS, addresses: { shipping } },
    ['Name: Ravi Rao', 'Phone: +91 9000000011'],
  ],
])('the summary shows %s', async (_, changes, rows) => {
  const store = createStore();
  store.dispatch(getProfileInfoSuccess({ ...sampleProfile, ...changes }));
  renderScreen(Profile, { store, name: 'Profile' });
  rows.forEach((name) => expect(screen.getByRole('button', { name })).toBeVisible());
  expect(screen.queryByText('Company name')).toBeNull();
  // The first row is the name in two cases and the phone number in the other.
  await userEvent.press(screen.getByRole('button', { name: rows[0] }));
  expect(getMainRoute()?.name).toBe('EditProfile');
});
