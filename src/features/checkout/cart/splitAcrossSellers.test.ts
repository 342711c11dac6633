import type { CartOffer } from '@/api/records/cart';
import { sampleCartLine } from '../../../../test/samples';
import { splitAcrossSellers } from './splitAcrossSellers';

/** An offer with its stock, and the quantity that is in the cart. */
const offer = (id: number, stockQuantity: number, quantity = 0, facts: Partial<CartOffer> = {}) =>
  sampleCartLine({ id, stockQuantity, quantity, ...facts });
const inFours = (id: number, stock: number, quantity = 0) =>
  offer(id, stock, quantity, { part: { ...offer(id, 0).part, packQty: 4 } });

const line = offer(1, 5, 8);

test.each([
  [
    'the next seller has some, the last any number',
    line,
    [],
    [offer(2, 2), offer(3, 0)],
    [5, 2, 1],
  ],
  ['both have just enough', line, [], [offer(2, 2), offer(3, 1)], [5, 2, 1]],
  ['the first has enough', line, [], [offer(2, 9), offer(3, 9)], [5, 3]],
  ['nobody has enough', line, [], [line, offer(2, 2)], [6, 2]],
  ['nobody has any', line, [offer(2, 4, 4)], [line, offer(2, 4)], []],
  ['some of it is in the cart', offer(1, 5, 7), [offer(2, 4, 1)], [offer(2, 4)], [5, 3]],
  ['another line’s stock is unlimited', line, [offer(2, 0, 1)], [offer(2, 0)], [5, 4]],
  ['the part is sold in packs', inFours(1, 4, 12), [], [inFours(2, 7), inFours(3, 8)], [4, 4, 4]],
  ['a stock isn’t in whole packs', inFours(1, 4, 8), [inFours(2, 10, 4)], [inFours(3, 8)], []],
])('the quantities after the split when %s', (_case, short, others, partOffers, quantities) => {
  const changed = splitAcrossSellers(short, [short, ...others], partOffers);
  expect(changed.map(({ quantity }) => quantity)).toEqual(quantities);
});

test('the reference text is copied to other lines, unless they have their own', () => {
  const own = { ...line, reference: 'Blue Swift' };
  const held = offer(2, 3, 1, { reference: 'Red Alto', price: 7 });
  expect(splitAcrossSellers(own, [own, held], [offer(2, 3), offer(3, 0)])).toEqual([
    { ...own, quantity: 5 },
    { ...held, quantity: 3 },
    { ...offer(3, 0, 1), reference: 'Blue Swift', needUpdateReference: true },
  ]);
});
