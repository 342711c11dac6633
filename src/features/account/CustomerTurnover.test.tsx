/*
 * Checks the sentence about a customer's turnover and the sheet with the discount levels. `show`
 * puts the levels into the remote configuration before it renders, and the customer's own level
 * into the profile.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { sampleProfile } from '../../../test/samples';
import { CustomerTurnover } from './CustomerTurnover';

/**
 * The levels are out of order on purpose, and one has its number as text. Amounts are in
 * hundredths of a rupee: 1_000_000 is shown as ₹10,000.
 */
const TIERS = [
  { tier: 3, amount: 5_000_000 },
  { tier: 1, amount: 1_000_000 },
  { tier: '2', amount: 2_000_000 },
];
const START = "You've ordered for ₹0 during this month, ";
const LEVEL = `${START}your current discount level Tier is `;

async function show(BT: number, tiers: unknown) {
  await backend.setRemoteConfig({ config_tier_minimal_amount: tiers });
  const store = createStore();
  store.dispatch(getProfileInfoSuccess({ ...sampleProfile, BT }));
  renderScreen(() => <CustomerTurnover />, { store });
}

// Level 1 gets no offer from `TIERS`, because the next level is sought as the number 2 and the
// configuration has the text '2'.
test.each([
  [0, TIERS, `${LEVEL}0. Order for ₹10,000 and get your discount level upgraded to Tier 1`],
  [2, TIERS, `${LEVEL}2. Order for ₹50,000 and get your discount level upgraded to Tier 3`],
  [3, TIERS, `${START}you have a maximum discount level Tier 3`],
  // There is no next level, nothing left to order for it, or nothing that can be read.
  [1, TIERS, `${LEVEL}1`],
  [2, [{ tier: 3, amount: 0 }], `${LEVEL}2`],
  [2, 'mistyped', `${LEVEL}2`],
])('on level %i of %j, the text is "%s"', async (BT, tiers, text) => {
  await show(BT, tiers);
  expect(await screen.findByText(text)).toBeVisible();
});

test('the sheet lists the levels in the order of the configuration', async () => {
  await show(0, TIERS);
  // The sheet gets the levels known at the moment of the press, so the test waits for the offer,
  // which needs them.
  await screen.findByText(/Order for/);
  await userEvent.press(screen.getByRole('button', { name: 'Discount levels' }));
  await screen.findByText('Minimal Turnover Threshold');
  const rows = screen.getAllByText(/^Tier \d$/).map(({ props }) => props.children as string);
  expect(rows).toEqual(['Tier 3', 'Tier 1', 'Tier 2']);
});
