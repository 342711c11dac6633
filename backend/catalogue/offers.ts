import type { SellerOffer } from '../../src/api/records/parts';
import type { NamedRecord } from '../../src/api/records/vehicles';
import type { Part } from '../seeds/parts';
import { seededRandom } from '../seeds/seededRandom';
import type { Seller } from '../seeds/sellers';
import { altNumbersOf, describePart } from './describePart';

/** A seller's offer, with the additional fields that the cart needs. */
export interface CatalogueOffer extends SellerOffer {
  price: number;
  part: SellerOffer['part'] & Record<'labels', NonNullable<SellerOffer['part']['labels']>>;
  brand: NonNullable<SellerOffer['brand']>;
  class: NonNullable<SellerOffer['class']>;
  seller: NonNullable<SellerOffer['seller']>;
  warehouse: NamedRecord;
  altNumbers: string[];
  offersCount: number;
  /** The seller has withdrawn it. A cart may still hold it. */
  isDisabled: boolean;
}

/** What a seller can do with an offer while carts hold it. */
export type OfferChange = Partial<
  Pick<CatalogueOffer, 'price' | 'deliveryPrice' | 'stockQuantity' | 'isDisabled'>
>;

/** An offer's id is its part's id times ten, plus the offer's place among the part's offers. */
const OFFERS_PER_PART = 10;
const DISABLED_PLACE = 1;
const FIRST_SALT = 200;

export const mainOfferId = (partId: number) => partId * OFFERS_PER_PART;

export const partIdOf = (offerId: number) => Math.floor(offerId / OFFERS_PER_PART);

/** All offers for a part, the main one first. */
export const offersOf = (part: Part, sellers: Seller[], pin?: string): CatalogueOffer[] =>
  Array.from({ length: part.offersCount }, (_, place) => createOffer(part, place, sellers, pin));

/** The days in transit, or 0 without a PIN: they depend on the distance. */
function logisticDays(seller: Seller, pin?: string): number {
  if (!pin) return 0;
  return 1 + Math.floor(5 * seededRandom(Number(pin), seller.id));
}

/**
 * The offer at the given place. For a part that nobody offers, place 0 gives an offer with the
 * price 0.
 */
export function createOffer(
  part: Part,
  place: number,
  sellers: Seller[],
  pin?: string,
): CatalogueOffer {
  const salt = FIRST_SALT + place;
  const mainSeller = sellers.indexOf(part.seller);
  const seller = sellers[(mainSeller + 3 * place) % sellers.length] ?? part.seller;
  const price =
    part.price + 1000 * place + 100 * Math.floor(place * 40 * seededRandom(part.id, salt));
  const mrpPrice = Math.max(part.mrp, price);
  const description = describePart(part);
  return {
    id: mainOfferId(part.id) + place,
    quantity: description.packQty,
    price,
    mrpPrice,
    safePercent: savingOf(price, mrpPrice),
    deliveryPrice: part.deliveryPrice,
    fulfilledByTarvel: seller.isFulfilledByTarvel,
    stockQuantity: part.special?.stock ?? 4 * (1 + Math.floor(15 * seededRandom(part.id, salt))),
    deliveryLogisticDays: logisticDays(seller, pin),
    deliveryDispatchDays: seller.dispatchDays,
    priceTier: 0,
    warehouseRating: seller.rating,
    selfPickup: seller.selfPickup,
    seller: { id: seller.id, name: seller.name },
    part: {
      ...description,
      labels: {
        tarvelChoice: part.isTarvelChoice,
        bestOffer: part.isBestOffer,
        damaged: part.isDamaged,
      },
    },
    class: classOf(part),
    brand: part.brand,
    warehouse: seller.warehouse,
    altNumbers: altNumbersOf(part),
    offersCount: part.offersCount,
    isDisabled: place === DISABLED_PLACE && (part.special?.isSecondOfferDisabled ?? false),
  };
}

export function changeOffer(
  offer: CatalogueOffer,
  { price = offer.price, ...change }: OfferChange = {},
): CatalogueOffer {
  const mrpPrice = Math.max(price, offer.mrpPrice);
  return { ...offer, ...change, price, mrpPrice, safePercent: savingOf(price, mrpPrice) };
}

export const classOf = ({ category }: Part) => ({
  id: category.id,
  name: category.name,
  disable_return: !category.isReturnable,
});

/** In whole percent. */
export const savingOf = (price: number, mrp: number) =>
  mrp > price ? Math.round((100 * (mrp - price)) / mrp) : 0;
