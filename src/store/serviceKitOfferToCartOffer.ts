/*
 * Turns an offer into a cart line by flattening its seller, class and brand into the fields that
 * the cart uses.
 */
import type { CartOffer } from '@/api/records/cart';
import type { ServiceKitOffer } from '@/api/records/parts';
import { toCartBrand } from './toCartBrand';

/** The cart line for an offer of a service kit. It keeps the offer's own fields as well. */
export function serviceKitOfferToCartOffer(offer: ServiceKitOffer): CartOffer {
  const { part, seller, brand } = offer;
  // The order matters: fields above `...offer` are defaults that the offer may override, and those
  // below it always win. A `packQty` of 4 gives a quantity of 4, while 0 or 1 gives 1.
  return {
    Source: 'service_kit',
    serviceChargePrice: 0,
    warehouseId: seller?.id,
    warehouseName: seller?.name,
    reference: '',
    selfPickup: [],
    ...offer,
    id: Number(offer.id),
    price: offer.price || 0,
    quantity: part.packQty > 1 ? part.packQty : 1,
    part: {
      ...part,
      labelTarvelChoice: Boolean(part.labels?.tarvelChoice),
      labelBestOffer: Boolean(part.labels?.bestOffer),
      labelDamaged: Boolean(part.labels?.damaged),
      classId: offer.class?.id ?? 0,
      className: offer.class?.name ?? '',
      classIsDisabledReturn: Boolean(offer.class?.disableReturn),
      ...toCartBrand(brand),
    },
  };
}
