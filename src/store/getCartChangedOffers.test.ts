/*
 * Checks the comparison of a customer's cart with its priced version, one table row for each kind
 * of difference. Every row lists only the fields it expects to be filled; the others must be empty
 * lists.
 */
import type { CartOffer } from '@/api/records/cart';
import { sampleCartLine } from '../../test/samples';
import { getCartChangedOffers } from './getCartChangedOffers';

const a = sampleCartLine({ id: 1, quantity: 1 });
const b = sampleCartLine({ id: 2, quantity: 1 });
const c = sampleCartLine({ id: 3, quantity: 1 });

// Line counts choose what is compared. Replacing b with c leaves two lines on both sides, so only
// lines with a shared id are checked and nothing is listed.
test.each<[string, CartOffer[], CartOffer[], object]>([
  ['nothing differs', [a, b], [a, b], {}],
  ['a line is new', [a], [a, b], { newOffers: [b] }],
  [
    'lines are missing, one of them disabled',
    [a, b, c],
    [a],
    { unavailableOffers: [b, c], disabledOffers: [c] },
  ],
  [
    'a price differs',
    [a, b],
    [{ ...a, price: 1 }, b],
    { priceChangedOffers: [{ ...a, price: 1 }] },
  ],
  [
    'a quantity differs',
    [a],
    [{ ...a, quantity: 5 }],
    { priceChangedOffers: [{ ...a, quantity: 5 }] },
  ],
  ['one line took the place of another', [a, b], [a, c], {}],
  ['all lines had been removed', [{ ...a, quantity: 0 }], [a, b], {}],
  ['a removed line is gone', [a, { ...b, quantity: 0 }], [a], {}],
  ['there was no cart', [], [a], {}],
])('lists what changed when %s', (_case, previous, priced, changes) => {
  // Only c is passed as disabled, so when b and c are both missing, both are unavailable but c
  // alone is disabled as well.
  expect(getCartChangedOffers(previous, priced, [c.id])).toEqual({
    unavailableOffers: [],
    priceChangedOffers: [],
    newOffers: [],
    disabledOffers: [],
    stockExceedOffers: [],
    ...changes,
  });
});

test('a line exceeds its stock only when the stock is known', () => {
  const tooMany = { ...a, quantity: 3, stockQuantity: 2 };
  // A stock of 0 counts as unknown, so b is not listed although its quantity is 3.
  const priced = [tooMany, { ...b, quantity: 3, stockQuantity: 0 }, { ...c, quantity: 3 }];
  expect(getCartChangedOffers([], priced, []).stockExceedOffers).toEqual([tooMany]);
});
