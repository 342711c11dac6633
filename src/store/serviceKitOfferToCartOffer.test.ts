/*
 * Checks the conversion of a service kit's offer into a cart line: the pack size, the flattened
 * class and brand, and which side wins when a field has a default.
 */
import { sampleOffer } from '../../test/samples';
import { serviceKitOfferToCartOffer } from './serviceKitOfferToCartOffer';

const kitOffer = { ...sampleOffer, class: { id: 41, name: 'Oil Filter', disableReturn: true } };

test('a service kit’s offer becomes a cart line of one pack', () => {
  // A pack of 4 is more than 1, so the line must start with a quantity of 4.
  const offer = { ...kitOffer, part: { ...kitOffer.part, packQty: 4 } };
  expect(serviceKitOfferToCartOffer(offer)).toMatchObject({
    id: 700,
    quantity: 4,
    price: 90_550,
    Source: 'service_kit',
    warehouseId: 5,
    warehouseName: 'Sharma Auto Parts',
    reference: '',
    part: {
      id: 12,
      packQty: 4,
      labelBestOffer: true,
      className: 'Oil Filter',
      classIsDisabledReturn: true,
      brandName: 'Brakora',
    },
  });
});

test('the offer’s own fields win over the defaults', () => {
  // The default is an empty list, which must not replace the offer's `[3]`.
  const offer = { ...kitOffer, selfPickup: [3] };
  expect(serviceKitOfferToCartOffer(offer).selfPickup).toEqual([3]);
});
