/*
 * Checks the fee and the remaining refund for each delivery mode, with a known, a free and a
 * missing courier price.
 */
import type { ReturnsPackageItem } from '../ReturnsPackage';
import { getRefund } from './getRefund';

/**
 * The total is 2 × 150 + 1 × 50 = 350 in every case.
 */
const items = [
  { qty: 2, price: 150 },
  { qty: 1, price: 50 },
] as ReturnsPackageItem[];

test.each([
  ['the courier’s price is deducted by default', undefined, 80, 80, 270],
  ['a free courier leaves the whole total', 'TARVEL_PICKUP', 0, 0, 350],
  ['a courier who costs more than the parts leaves nothing', 'TARVEL_PICKUP', 500, 500, 0],
  ['the refund is unknown without the price', 'TARVEL_PICKUP', undefined, undefined, undefined],
  ['self shipping costs nothing', 'CUSTOMER_SELF_SHIP', 80, 0, 350],
] as const)('%s', (_case, deliveryMode, deliveryPrice, fee, rest) => {
  // A missing price is modelled as options that aren't loaded. Self shipping gets a price of 80 to
  // prove that it is ignored.
  const options = deliveryPrice === undefined ? undefined : { TARVEL_PICKUP: { deliveryPrice } };
  expect(getRefund({ items, deliveryMode }, options)).toEqual({ total: 350, fee, rest });
});
