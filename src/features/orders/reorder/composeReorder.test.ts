import type { OrderItem } from '@/api/records/orders';
import type { PartListItem, PartListOffer } from '@/api/records/parts';
import { samplePart } from '../../../../test/samples';
import { composeReorder } from './composeReorder';

const ordered = { part_id: samplePart.id } as OrderItem;

test.each([
  ['as many as the offer is for', 1, 2, 2],
  ['one piece of an offer that doesn’t say', 1, 0, 1],
  ['a pack', 4, 2, 4],
])('%s is ordered again', (_what, packQty, offered, expected) => {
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
