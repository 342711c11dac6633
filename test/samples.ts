/*
 * Supplies linked sample records for a part, an offer, cart lines, a customer and an order. The
 * offer takes its part fields from the sample part, and the cart line takes its values from both,
 * so a changed id or name carries through. Cart lines made here can be handed to `sampleOrder`,
 * grouped by package. The constants are shared objects, so a test that changes one in place
 * affects later uses in the same module instance.
 */
import type { CartOffer, CartOfferPart } from '@/api/records/cart';
import type { CheckoutPackage, CreatedOrder } from '@/api/records/checkout';
import type { CustomerAddress, CustomerProfile } from '@/api/records/customer';
import type { PartInfo, SellerOffer } from '@/api/records/parts';

const brand = { id: 3, slug: 'brakora', name: 'Brakora', oem: false, genuine: false };

export const samplePart = {
  id: 12,
  slug: 'brake-pad',
  name: 'Brake Pad',
  description: 'Front axle',
  longDescription: '',
  number: 'BK 1043',
  altNumbers: [],
  image: '/12.jpg',
  image_gallery: [],
  packQty: 1,
  labels: { tarvel_photo: false, tarvel_choice: false, best_offer: true, damaged: false },
  family: { id: 40, name: 'Brake Pads', isUniversal: false, disable_return: false },
  brand,
  attributes: [],
} satisfies PartInfo;

/**
 * The percentage fits the two prices: (120,000 - 90,550) / 120,000 is 24.5 %, cut to 24. Change
 * the three together.
 */
export const sampleOffer = {
  id: 700,
  quantity: 1,
  price: 90_550,
  mrpPrice: 120_000,
  safePercent: 24,
  deliveryPrice: 0,
  fulfilledByTarvel: true,
  stockQuantity: 8,
  deliveryLogisticDays: 2,
  deliveryDispatchDays: 1,
  priceTier: 0,
  seller: { id: 5, name: 'Sharma Auto Parts' },
  part: {
    id: samplePart.id,
    slug: samplePart.slug,
    name: samplePart.name,
    number: samplePart.number,
    description: samplePart.description,
    image: samplePart.image,
    labels: { tarvelChoice: false, bestOffer: true, damaged: false },
    packQty: 1,
  },
  brand,
  selfPickup: [],
  class: { id: 41, name: 'Brake Pad Set', disable_return: false },
} satisfies SellerOffer;

/**
 * The cart's flat form of the part, with brand, class and labels as single fields.
 * `sampleCartLine` spreads its overrides over a copy, so fields that a test doesn't name keep
 * these values.
 */
const cartPart: CartOfferPart = {
  id: samplePart.id,
  slug: samplePart.slug,
  name: samplePart.name,
  number: samplePart.number,
  description: samplePart.description,
  image: samplePart.image,
  labelTarvelChoice: false,
  labelBestOffer: true,
  labelDamaged: false,
  classId: sampleOffer.class.id,
  className: sampleOffer.class.name,
  classIsDisabledReturn: false,
  brandId: brand.id,
  brandName: brand.name,
  brandSlug: brand.slug,
  brandIsOem: false,
  brandIsGenuine: false,
  packQty: 1,
};

/** A cart line. `part` overrides single fields of its part. */
export const sampleCartLine = ({
  part,
  ...line
}: Partial<Omit<CartOffer, 'part'>> & { part?: Partial<CartOfferPart> } = {}): CartOffer => ({
  id: sampleOffer.id,
  quantity: 2,
  price: 90_550,
  mrpPrice: sampleOffer.mrpPrice,
  deliveryPrice: 4_900,
  fulfilledByTarvel: true,
  deliveryLogisticDays: 2,
  deliveryDispatchDays: 1,
  priceTier: 0,
  part: { ...cartPart, ...part },
  ...line,
});

/**
 * Both the sample profile and each sample order refer to this one object.
 */
const address: CustomerAddress = {
  id: 1,
  type: 'shipping',
  address: '14 MG Road',
  city: 'Pune',
  state: 'Maharashtra',
  pin: 411_001,
  is_default: true,
};

export const sampleProfile: CustomerProfile = {
  id: 81,
  email: 'asha@example.com',
  first_name: 'Asha',
  last_name: 'Patil',
  phone: '9876543210',
  addresses: { shipping: address },
  BT: 2,
};

/** An order with one package for each of the given lists of lines. */
export function sampleOrder(...packages: CartOffer[][]): CreatedOrder {
  // Fixed amounts, not sums over the given lines. They go into the order and into each package
  // alike, so two packages still give an order with a `subTotal` of 700.
  const totals = {
    quantityTotal: 3,
    subTotal: 700,
    savingsTotal: 0,
    serviceChargeTotal: 10,
    deliveryTotal: 50,
  };
  // Its `deliveryTotal` repeats the 50 in `totals`, so keep the two equal.
  const delivery: CheckoutPackage['selectedDeliveryOption'] = {
    id: 1,
    type: 'standard',
    name: 'Standard',
    deliveryTotal: 50,
    isAvailable: true,
    eta: 1_800_000_000,
  };
  // The grand total is 700 + 10 + 50 = 760 and has to follow any change to `totals`. Packages get
  // the ids 1, 2 and so on by position; without arguments the list is empty and the totals stay.
  return {
    ...totals,
    grandTotal: 760,
    id: 9001,
    number: '55012',
    paymentMethod: 'razorpay',
    address: { shipping: address },
    isDisabledReplacements: false,
    packages: packages.map((items, index) => ({
      ...totals,
      id: index + 1,
      items,
      deliveryOptions: [delivery],
      selectedDeliveryOption: delivery,
    })),
  };
}
