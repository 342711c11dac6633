/*
 * Turns a seller's offer into the flat shape of a cart line, filling the gaps that an offer may
 * have. The seller serves as both seller and warehouse, and the brand's fields come from
 * `toCartBrand`.
 */
import type { CartOffer } from '@/api/records/cart';
import type { SellerOffer } from '@/api/records/parts';
import { toCartBrand } from './toCartBrand';

/** The cart line for a seller's offer. A part that is sold in packs comes as one pack. */
export function buildPartOfferFromSeller(offer: SellerOffer): CartOffer {
  // `class` is a reserved word, so it can't be a variable's name and is renamed here.
  const { part, seller, brand, class: partClass } = offer;
  // With a `packQty` of 4 the line starts at 4, whatever quantity the offer has; with 0 or 1 it
  // takes the offer's quantity. A missing price or class id becomes 0.
  return {
    id: Number(offer.id),
    quantity: part.packQty > 1 ? part.packQty : offer.quantity,
    price: offer.price ?? 0,
    mrpPrice: offer.mrpPrice,
    safePercent: offer.safePercent,
    deliveryPrice: offer.deliveryPrice,
    fulfilledByTarvel: offer.fulfilledByTarvel,
    stockQuantity: offer.stockQuantity,
    deliveryLogisticDays: offer.deliveryLogisticDays,
    deliveryDispatchDays: offer.deliveryDispatchDays,
    priceTier: offer.priceTier,
    warehouseId: seller?.id,
    warehouseName: seller?.name,
    sellerId: seller?.id,
    sellerName: seller?.name,
    reference: '',
    part: {
      id: part.id,
      slug: part.slug,
      name: part.name,
      number: part.number,
      description: part.description,
      image: part.image,
      packQty: part.packQty || 1,
      altNumbers: [],
      labelTarvelChoice: Boolean(part.labels?.tarvelChoice),
      labelBestOffer: Boolean(part.labels?.bestOffer),
      labelDamaged: Boolean(part.labels?.damaged),
      classId: partClass?.id ?? 0,
      className: partClass?.name ?? '',
      classIsDisabledReturn: Boolean(partClass?.disable_return),
      ...toCartBrand(brand),
    },
  };
}
