import { isSameId } from '@/api/isSameId';
import type { CartOffer } from '@/api/records/cart';
import type { OrderItem } from '@/api/records/orders';
import type { PartInStock, PartListItem, PartSummary } from '@/api/records/parts';
import { isInStock } from '@/store/isInStock';
import { partListItemToCartOffer } from '@/store/partListItemToCartOffer';

/** A part of an order, with its current offer. */
export interface ReorderEntry {
  partId: number;
  partNumber: string;
  partName: string;
  brandName: string;
  partImage?: string;
  /** Undefined if the part is out of stock or no longer sold. */
  offer?: CartOffer;
  /** The part is no longer sold. */
  isNotAvailable: boolean;
}

/** The ids of the ordered parts, each once. */
export const getOrderedPartIds = (orderItems: OrderItem[]) => [
  ...new Set(orderItems.map(({ part_id }) => part_id)),
];

/** A part that isn't sold in packs gets the quantity that its offer names. */
function toOffer(part: PartInStock): CartOffer {
  const offer = partListItemToCartOffer(part);
  return part.packQty > 1 ? offer : { ...offer, quantity: part.offer.quantity || 1 };
}

/** Finds the current offer for each ordered part. The ordered quantities are ignored. */
export const composeReorder = (
  orderItems: OrderItem[],
  partsSimpleList: PartSummary[],
  currentParts: PartListItem[],
): ReorderEntry[] =>
  getOrderedPartIds(orderItems).flatMap((partId) => {
    const item = orderItems.find(({ part_id }) => part_id === partId);
    if (!item) return [];
    const part = currentParts.find(({ id }) => isSameId(id, partId));
    return {
      partId,
      partNumber: item.number,
      partName: item.part_name,
      brandName: item.brand_name,
      partImage: partsSimpleList.find(({ id }) => isSameId(id, partId))?.mainImagePath,
      offer: part && isInStock(part) ? toOffer(part) : undefined,
      isNotAvailable: part === undefined,
    };
  });
