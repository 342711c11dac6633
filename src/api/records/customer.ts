import type { Paise } from './parts';

export type AddressType = 'shipping' | 'billing';

export interface GeoPoint {
  latitude: number;
  longitude: number;
}

export interface CustomerAddress {
  id: number | string;
  type: AddressType;
  first_name?: string;
  last_name?: string;
  phone?: string;
  address: string;
  city: string;
  state: string;
  /** A number in replies, digits as text in forms. */
  pin: number | string;
  title?: string;
  is_default?: boolean;
  valid?: boolean;
  company_name?: string;
  gst?: string;
  geoLocation?: GeoPoint;
  delivery_params?: {
    expressAvailable?: boolean;
    slow_delivery?: boolean;
    blocked?: boolean;
    blocked_msg?: string;
  };
  country?: string;
  country_id?: number;
}

export interface CustomerProfile {
  id: number;
  email?: string;
  first_name?: string;
  last_name?: string;
  /** The national number, without the country's code. */
  phone?: string;
  /** The default address of each type. */
  addresses?: { shipping?: CustomerAddress; billing?: CustomerAddress };
  /** A business customer. */
  b2b?: boolean;
  /** The business discount tier; 0 is none. */
  BT?: number;
  registeredGst?: boolean;
  company_name?: string;
  account_type?: { name: string; business_account: boolean | null };
  allowSelfRemove?: boolean;
  hasDevicePublicKey?: boolean;
  /** Self-service returns are suspended. */
  isBlockedRma?: boolean;
}

export interface WalletBalance {
  /** Present when the customer has a wallet. */
  id?: number | string;
  /** Credit included. */
  totalBalance: Paise;
  creditLimit: Paise;
  description?: string;
}

/** Only `false` means that the address is wrong: the backend leaves out what it didn't check. */
export interface AddressCheckResult {
  pin_exist?: boolean;
  pin_belong_state?: boolean;
  gst_valid?: boolean;
  gst_unique?: boolean;
  gst_belong_state?: boolean;
  city?: string;
  state?: string;
}

export interface PinInfo {
  pin: number;
  city: string;
  state: string;
  expressAvailable: boolean;
  checkoutBlocked: boolean;
  checkoutBlockedMessage: string;
  onlyIndiaPost: boolean;
}

export interface StateReply {
  name: string;
  abbr: string;
}

export interface StateListEntry extends StateReply {
  /** The state's name. */
  id: string;
}

export interface ProfileNotification {
  email: boolean;
  sms: boolean;
  whatsApp: boolean;
}
