import type { CartOffer } from '@/api/records/cart';
import type { PartInfo, PartListItem } from '@/api/records/parts';
import { toRupees } from './toRupees';

/** "OEM" for a part of the car's own maker. */
export const getVariant = (isOem?: boolean) => (isOem ? 'OEM' : 'Aftermarket');

/** The data layer wants each price twice. */
export const getPriceFacts = <Price extends number | string>(price: Price) => ({
  price,
  metric1: price,
});

export const getPartFacts = ({ name, family, brand }: PartInfo | PartListItem) => ({
  name,
  category: family?.name,
  dimension16: String(family?.id ?? null),
  brand: brand?.name,
});

export const getCartPartFacts = ({ part }: CartOffer) => ({
  id: String(part.id),
  name: part.name,
  category: part.className,
  dimension16: String(part.classId),
  brand: part.brandName,
  variant: getVariant(part.brandIsOem),
});

/** The lines of a cart or an order as products of the data layer. */
export const getProductsFromCartOffers = (offers: CartOffer[]) =>
  offers.map((offer) => ({
    ...getCartPartFacts(offer),
    ...getPriceFacts(toRupees(offer.price)),
    dimension11: String(offer.deliveryDispatchDays),
    quantity: offer.quantity,
  }));
