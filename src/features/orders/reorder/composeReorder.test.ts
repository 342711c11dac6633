/*
 * Checks which quantity `composeReorder` puts into the offer of an ordered part.
 */
import type { OrderItem } from '@/api/records/orders';
import type { PartListItem, PartListOffer } from '@/api/records/parts';
import { samplePart } from '../../../../test/samples';
import { composeReorder } from './composeReorder';

const ordered = { part_id: samplePart.id } as OrderItem;

// The numbers are the pack size, the offered quantity and the expected result. A pack of 4 wins
// over an offered 2, while an offered 0 is falsy and falls back to 1.
test.each([
  ['the offer’s quantity of a part that isn’t sold in packs', 1, 2, 2],
  ['one piece if the offer has no quantity', 1, 0, 1],
  ['a whole pack of a part that is sold in packs', 4, 2, 4],
])('a reorder takes %s', (_what, packQty, offered, expected) => {
  const offer = { id: 700, price: 90_550, quantity: offered } as PartListOffer;
  const part: PartListItem = {
    ...samplePart,
    packQty,
    offer,
    fulfilled_by_tarvel: true,
    selfPickup: [],
  };
  expect(composeReorder([ordered], [], [part])[0]?.offer?.quantity).toBe(expected);
});
