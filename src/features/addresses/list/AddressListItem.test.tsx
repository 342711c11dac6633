/*
 * Checks which text an address shows in the list and whether it can be deleted. Each row of the
 * table overrides a few fields of one valid base address, then names the expected text and whether
 * a delete button is there. The edit button is expected in each case.
 */
import { screen } from '@testing-library/react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { announce } from '@/platform/announce';
import { renderScreen } from '../../../../test/renderScreen';
import { AddressListItem } from './AddressListItem';

// The mock records calls, which the check for silence below depends on.
jest.mock('@/platform/announce');

/**
 * It has no `is_default` and no `delivery_params`, so the row with `{}` gets a card with MAKE
 * DEFAULT and a delete button.
 */
const address: CustomerAddress = {
  id: 1,
  type: 'shipping',
  address: '14 Marine Drive',
  city: 'Kochi',
  state: 'Kerala',
  pin: 682031,
  valid: true,
};
/**
 * The base address stays `valid`, so the message in this row can only come from the block.
 */
const blocked = { delivery_params: { blocked: true } };

test.each<[string, Partial<CustomerAddress>, string, boolean]>([
  ['the default address is marked, and can’t be deleted', { is_default: true }, 'DEFAULT', false],
  ['another address can be made the default', {}, 'MAKE DEFAULT', true],
  ['an invalid address shows an error', { valid: false }, 'Address is not valid', true],
  ['an address without `valid` is invalid', { valid: undefined }, 'Address is not valid', true],
  ['a blocked address says so', blocked, 'Delivery is not allowed for this address', true],
  [
    'a blocked default address says so, and can’t be deleted',
    { ...blocked, valid: false, is_default: true },
    'Delivery is not allowed for this address',
    false,
  ],
])('%s', (_what, facts, text, canBeDeleted) => {
  renderScreen(() => (
    <AddressListItem
      geolocationFeature
      item={{ ...address, ...facts }}
      onEdit={jest.fn()}
      onDelete={jest.fn()}
    />
  ));
  expect(screen.getByText(text)).toBeOnTheScreen();
  // A list would announce the errors of all its addresses.
  expect(announce).not.toHaveBeenCalled();
  expect(screen.getByRole('button', { name: /^Edit/ })).toBeOnTheScreen();
  // `queryByRole` returns null for a missing button, where `getByRole` would throw.
  expect(screen.queryByRole('button', { name: /^Delete/ }) !== null).toBe(canBeDeleted);
});
