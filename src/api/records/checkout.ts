import type { CartOffer } from './cart';
import type { CustomerAddress, GeoPoint } from './customer';
import type { Paise } from './parts';

/** A place where parts can be collected. */
export interface PickupPoint {
  id: number;
  name: string;
  address: {
    pin: number | string;
    addressLine: string;
    cityName?: string;
    state?: { name: string };
  };
  location: GeoPoint;
  businessHours: string;
  /** A path relative to the base URL of all pictures. */
  photo?: string;
}

export type DeliveryType = 'standard' | 'express' | 'self-pickup';

export interface DeliveryOption {
  id: number | string;
  type: DeliveryType;
  name: string;
  /** 0 is free. */
  deliveryTotal: Paise;
  isAvailable: boolean;
  /** Unix seconds. */
  eta: number;
  option?: {
    /** Why the option can't be chosen. */
    reason?: string;
    info?: PickupPoint;
  };
}

/** A package that the backend proposes for some of the cart's lines. */
export interface ReviewPackage {
  id: number | string;
  /** The ids of the offers in it. */
  offers: (number | string)[] | null;
  deliveryOptions: DeliveryOption[] | null;
}

export interface CheckoutTotals {
  quantityTotal: number;
  subTotal: Paise;
  savingsTotal: Paise;
  /** The sum of the lines' service charges, each counted once whatever the quantity. */
  serviceChargeTotal: Paise;
  /** The price of the chosen delivery. */
  deliveryTotal: Paise;
}

export interface CheckoutPackage extends CheckoutTotals {
  id: number | string;
  items: CartOffer[];
  deliveryOptions: DeliveryOption[];
  selectedDeliveryOption: DeliveryOption;
}

/** The addresses chosen for a checkout. */
export interface DeliveryInfo {
  shipping?: CustomerAddress;
  billing?: CustomerAddress;
}

/** The order as the customer is about to place it. */
export interface CheckoutOrder extends CheckoutTotals {
  packages: CheckoutPackage[];
  /** Savings are not subtracted: the lines' prices hold them already. */
  grandTotal: Paise;
  address: { shipping: CustomerAddress; billing?: CustomerAddress };
  isDisabledReplacements: boolean;
}

export interface PlaceOrderRequest {
  packages: {
    packageId: number | string;
    offers: { id: number; qty: number; reference?: string }[];
    deliveryOption: { type: DeliveryType; option: { id: number | string } };
  }[];
  /** The addresses' ids. */
  shipping: number | string;
  billing?: number | string;
  isDisabledReplacements?: true;
}

export interface PlaceOrderReply {
  id: number;
  number?: number | string | null;
}

/** The order just placed. */
export interface CreatedOrder extends CheckoutOrder {
  id: number;
  number: string;
  /** The id of the chosen payment provider. */
  paymentMethod: string;
}
