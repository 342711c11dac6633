/*
 * Checks how prepared quantities are fitted to what can still be returned. Packages are built from
 * lists of quantities that all draw on one delivery, so the items compete for the same
 * `canReturnQty`.
 */
import type { ReturnableSalesItem } from '@/api/records/returns';
import { samplePackage } from '../../../../test/samplePackage';
import { revalidate } from './revalidate';

/**
 * The tests override `canReturnQty` or `salesItemId` where they need to; the last one relies on
 * the 3 units given here.
 */
const delivered: ReturnableSalesItem = {
  salesItemId: 1,
  canReturnQty: 3,
  orderNumber: '80415',
  partId: 12,
  partName: 'Brake Pad',
  partNumber: 'BK1043',
  brandName: 'Brakora',
  price: 90_550,
  deliveryPrice: 4_900,
  serviceChargePrice: 0,
  warehouseId: 5,
  warehouseName: 'Sharma Auto Parts',
  forwardShipment: 7,
  shippingAddress: {
    contactFirstName: 'Asha',
    contactLastName: 'Nair',
    contactPhone: '',
    addressLine: '',
    cityName: 'Kochi',
    pin: 682031,
  },
};

/** A package for each list of quantities. All are units of one delivery. */
const packagesOf = (quantities: number[][]) =>
  quantities.map((list, index) => {
    // Ids come from the positions: `[[2, 2], [1]]` gives package "0" with the items "0/0" and
    // "0/1", and package "1" with "1/0".
    const prepared = samplePackage(81, delivered);
    const [item] = prepared.items;
    const items = list.map((qty, place) => ({ ...item!, id: `${index}/${place}`, qty }));
    return { ...prepared, id: String(index), items };
  });

/** The quantity of each item with the maximum that can be chosen, such as "2 of 3". */
const describe = ({ kept }: ReturnType<typeof revalidate>) =>
  kept.map(({ items }) => items.map(({ qty, canReturnQty }) => `${qty} of ${canReturnQty}`));

// An item's maximum is what the other items leave: of 5 units, the item with 2 can go up to 5 − 1
// = 4, and the item with 1 up to 5 − 2 = 3. A reduced quantity doesn't count as a removal.
test.each([
  ['fit are kept', [[2], [1]], 5, [['2 of 4'], ['1 of 3']], false],
  ['are too high are reduced', [[3]], 2, [['2 of 2']], false],
  ['are too high in two packages lose the first item', [[2], [2]], 3, [['2 of 3']], true],
  ['are too high in one package lose both its items', [[2, 2], [1]], 3, [['1 of 3']], true],
])('prepared quantities that %s', (_what, quantities, canReturnQty, expected, hasRemoved) => {
  const result = revalidate(packagesOf(quantities), [{ ...delivered, canReturnQty }]);
  expect(describe(result)).toEqual(expected);
  expect(result.hasRemoved).toBe(hasRemoved);
  const [first] = result.kept[0]?.items ?? [];
  // The only case with a single package is the one that reduces a quantity, so the count of
  // packages stands for the expected flag.
  expect(first?.isQuantityReduced).toBe(quantities.length === 1);
});

test('items that can’t be returned and packages without a code are removed', () => {
  const [kept, ...others] = packagesOf([[1], [1]]);
  // Only another sales item can be returned, so the prepared one has no match.
  const gone = { ...delivered, salesItemId: 2 };
  expect(revalidate(packagesOf([[1]]), [gone])).toEqual({ kept: [], hasRemoved: true });

  // Both packages need 2 of the 3 units, so the quantity can't be why the second one goes.
  const codeless = others.map((prepared) => ({ ...prepared, packageCode: '' }));
  const result = revalidate([kept!, ...codeless], [delivered]);
  expect(result.kept.map(({ id }) => id)).toEqual(['0']);
});
