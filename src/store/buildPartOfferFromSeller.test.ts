/*
 * Checks the cart line built from a seller's offer: first the whole line, then its quantity for
 * different pack sizes.
 */
import { sampleCartLine, sampleOffer } from '../../test/samples';
import { buildPartOfferFromSeller } from './buildPartOfferFromSeller';

test('a seller’s offer becomes a cart line', () => {
  const { price, safePercent, stockQuantity, seller } = sampleOffer;
  const line = sampleCartLine({
    quantity: 1,
    price,
    safePercent,
    stockQuantity,
    deliveryPrice: 0,
    warehouseId: seller.id,
    warehouseName: seller.name,
    sellerId: seller.id,
    sellerName: seller.name,
    reference: '',
    part: { altNumbers: [] },
  });
  expect(buildPartOfferFromSeller(sampleOffer)).toEqual(line);
});

// Each row holds the offer's `packQty`, the expected quantity and the expected `packQty` of the
// line. The offer's own quantity is 2, so only the pack of 4 overrides it, and a pack size of 0
// becomes 1.
test.each([
  [4, 4, 4],
  [1, 2, 1],
  [0, 2, 1],
])('a part sold in packs of %i gives a line with a quantity of %i', (packQty, quantity, step) => {
  const offer = { ...sampleOffer, quantity: 2, part: { ...sampleOffer.part, packQty } };
  const line = buildPartOfferFromSeller(offer);
  expect([line.quantity, line.part.packQty]).toEqual([quantity, step]);
});
