import type { CartOffer } from '@/api/records/cart';
import type { PartInStock } from '@/api/records/parts';
import { toCartBrand } from './toCartBrand';

/** The cart line for the best offer of a part from a list. */
export function partListItemToCartOffer(item: PartInStock): CartOffer {
  const { offer, labels, family, brand } = item;
  const packQty = item.packQty > 1 ? item.packQty : 1;
  return {
    id: Number(offer.id),
    quantity: packQty,
    price: offer.price ?? 0,
    mrpPrice: offer.mrp,
    safePercent: offer.safe_percent,
    deliveryPrice: offer.delivery_price,
    fulfilledByTarvel: item.fulfilled_by_tarvel,
    stockQuantity: offer.stockQuantity,
    deliveryLogisticDays: offer.deliveryLogisticDays,
    deliveryDispatchDays: offer.deliveryDispatchDays,
    priceTier: offer.priceTier,
    warehouseId: offer.seller?.id,
    warehouseName: offer.seller?.name,
    sellerId: offer.seller?.id,
    sellerName: offer.seller?.name,
    reference: '',
    part: {
      id: item.id,
      slug: item.slug,
      name: item.name,
      number: item.number,
      description: item.description,
      image: item.image,
      packQty,
      labelTarvelChoice: Boolean(labels?.tarvel_choice),
      labelBestOffer: Boolean(labels?.best_offer),
      labelDamaged: Boolean(labels?.damaged),
      classId: family?.id ?? 0,
      className: family?.name ?? '',
      classIsDisabledReturn: Boolean(family?.disable_return),
      ...toCartBrand(brand),
    },
  };
}
