import type { PartInStock } from '@/api/records/parts';
import { samplePart } from '../../test/samples';
import { partListItemToCartOffer } from './partListItemToCartOffer';

const item: PartInStock = {
  ...samplePart,
  brand: { ...samplePart.brand, customLabel: 'Long life' },
  fulfilled_by_tarvel: true,
  labels: { tarvel_choice: true, best_offer: false, damaged: false },
  family: { id: 40, name: 'Brake Pads', disable_return: true },
  selfPickup: [],
  offer: {
    id: 700,
    quantity: 1,
    price: 90_550,
    mrp: 120_000,
    safe_percent: 24,
    delivery_price: 4_900,
    stockQuantity: 8,
    deliveryLogisticDays: 2,
    deliveryDispatchDays: 1,
    priceTier: 0,
    seller: { id: 5, name: 'Sharma Auto Parts' },
  },
};

test('a part of a list becomes a cart line for its best offer', () => {
  expect(partListItemToCartOffer(item)).toEqual({
    id: 700,
    quantity: 1,
    price: 90_550,
    mrpPrice: 120_000,
    safePercent: 24,
    deliveryPrice: 4_900,
    fulfilledByTarvel: true,
    stockQuantity: 8,
    deliveryLogisticDays: 2,
    deliveryDispatchDays: 1,
    priceTier: 0,
    warehouseId: 5,
    warehouseName: 'Sharma Auto Parts',
    sellerId: 5,
    sellerName: 'Sharma Auto Parts',
    reference: '',
    part: {
      id: 12,
      slug: 'brake-pad',
      name: 'Brake Pad',
      number: 'BK 1043',
      description: 'Front axle',
      image: '/12.jpg',
      packQty: 1,
      labelTarvelChoice: true,
      labelBestOffer: false,
      labelDamaged: false,
      classId: 40,
      className: 'Brake Pads',
      classIsDisabledReturn: true,
      brandId: 3,
      brandName: 'Brakora',
      brandSlug: 'brakora',
      brandIsOem: false,
      brandIsGenuine: false,
      brandCustomLabel: 'Long life',
    },
  });
});

test.each([
  [4, 4],
  [1, 1],
  [0, 1],
])('a part sold in packs of %i gives a line with a quantity of %i', (packQty, quantity) => {
  expect(partListItemToCartOffer({ ...item, packQty }).quantity).toBe(quantity);
});
