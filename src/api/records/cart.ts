import type { Paise } from './parts';
import type { PaymentProvider } from './payments';

export interface CartOfferPart {
  id: number;
  slug: string;
  name: string;
  number: string;
  description: string;
  image: string;
  labelTarvelChoice: boolean;
  labelBestOffer: boolean;
  labelDamaged: boolean;
  classId: number;
  className: string;
  classIsDisabledReturn: boolean;
  brandId: number;
  brandName: string;
  brandSlug: string;
  brandIsOem: boolean;
  brandIsGenuine: boolean;
  brandCustomLabel?: string;
  /** The size of a pack. The line's quantity changes in these steps. */
  packQty: number;
  /** Filled by the priced cart, as is `offersCount`. */
  altNumbers?: string[] | null;
  offersCount?: number;
}

/**
 * A seller's offer of a part, with a quantity: a line of the cart, an item of an order, or an offer that can
 * still be added to the cart, such as another seller's.
 */
export interface CartOffer {
  /** Identifies the line. Always a number, even if a response has it as a string. */
  id: number;
  /** 0 marks a removed line that is still to be synchronised. */
  quantity: number;
  price: Paise;
  mrpPrice: Paise;
  safePercent?: number;
  deliveryPrice: Paise;
  serviceChargePrice?: Paise;
  fulfilledByTarvel: boolean;
  /** 0 or absent: no known limit. */
  stockQuantity?: number;
  deliveryLogisticDays: number;
  deliveryDispatchDays: number;
  warehouseId?: number;
  warehouseName?: string;
  sellerId?: number;
  sellerName?: string;
  priceTier: number;
  /** Ids of the points where the line can be collected. */
  selfPickup?: number[] | null;
  /** The customer's own reference for the line. */
  reference?: string;
  /** The reference was edited here and the backend has not received it yet. */
  needUpdateReference?: boolean;
  Source?: 'service_kit';
  part: CartOfferPart;
}

/** The cart as the backend prices it. */
export interface ServerCart {
  offers: CartOffer[];
  minimumOrderAmount: Paise;
  turnover: Paise;
  disabledOffersIds: number[];
  payments: PaymentProvider[];
  /** The delivery PIN that the cart was priced for. */
  pin?: { pin: number | string | null };
  /** How many seconds the shop's clock was ahead of the phone's. */
  clockDifference?: number;
}

/** How a priced cart differs from the lines that the customer had. */
export interface CartChanges {
  unavailableOffers: CartOffer[];
  priceChangedOffers: CartOffer[];
  newOffers: CartOffer[];
  disabledOffers: CartOffer[];
  stockExceedOffers: CartOffer[];
}

export interface Wishlist {
  id: number;
  name: string;
  count: number;
  partIds: number[];
  isDefault: boolean;
  isSystem: boolean;
}
