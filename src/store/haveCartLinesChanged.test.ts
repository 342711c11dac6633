/*
 * Checks which differences between the lines sent for pricing and the current lines count as the
 * customer's own change: ids, quantities and references do, prices do not.
 */
import type { CartOffer } from '@/api/records/cart';
import { sampleCartLine } from '../../test/samples';
import { haveCartLinesChanged } from './haveCartLinesChanged';

const a = sampleCartLine({ id: 1 });
const b = sampleCartLine({ id: 2 });

// Lines with quantity 0 are ignored on both sides, so setting b to 0 is a removal, while its later
// disappearance changes nothing.
test.each<[string, CartOffer[], CartOffer[], boolean]>([
  ['nothing', [a, b], [a, b], false],
  ['only prices, by another pricing', [a], [{ ...a, price: 1, reference: '' }], false],
  ['a removed line has left the cart', [a, { ...b, quantity: 0 }], [a], false],
  ['a line was added', [a], [b, a], true],
  ['a line was removed', [a, b], [a, { ...b, quantity: 0 }], true],
  ['the cart was emptied', [a], [], true],
  ['one line took the place of another', [a], [b], true],
  ['a quantity was changed', [a], [{ ...a, quantity: 9 }], true],
  ['a reference was edited', [a], [{ ...a, reference: 'Truck 4' }], true],
])('%s', (_case, sent, current, changed) => {
  expect(haveCartLinesChanged(sent, current)).toBe(changed);
});
