import type { KeyObject } from 'node:crypto';
import type { Wishlist } from '../../src/api/records/cart';
import type {
  CustomerAddress,
  ProfileNotification,
  WalletBalance,
} from '../../src/api/records/customer';
import type { PointsHistoryEntry } from '../../src/api/records/points';
import type { GarageCar } from '../../src/api/records/vehicles';
import type { AuthProviderInfo } from '../../src/platform/AuthService';
import type { Order } from './orders';
import type { Return } from './returns';

export interface CartLine {
  offerId: number;
  quantity: number;
  reference: string;
}

export type SavedWishlist = Omit<Wishlist, 'count' | 'partIds'> & { partIds: number[] };

/** An account with everything that belongs to it. */
export interface Customer {
  readonly id: number;

  readonly uid: string;
  /** In lower case. */
  email: string | null;
  password: string | null;
  /** The ways to sign in, the password among them. */
  providers: AuthProviderInfo[];
  readonly createdAt: number;
  lastSignInAt: number;
  /** Only for an administrator: the id of the customer for whom they act. */
  actsFor?: number;

  firstName: string;
  lastName: string;
  /** The phone number in the profile, without the country code, verified or not. */
  phone: string;
  companyName: string;
  isBusiness: boolean;
  businessTier: number;
  /** What the customer has ordered this month, in paise. */
  turnover: number;
  allowSelfRemove: boolean;
  isBlockedRma: boolean;
  /** The public key of the device that can sign the customer in. */
  deviceKey: KeyObject | null;
  notification: ProfileNotification;
  wallet: WalletBalance;
  /** Points received and spent. The oldest first. */
  points: PointsHistoryEntry[];
  /** The ids of the parts whose masked numbers the customer has paid to see. */
  paidNumbers: number[];

  addresses: CustomerAddress[];
  garage: GarageCar[];
  cart: CartLine[];
  wishlists: SavedWishlist[];
  /** The newest last. */
  orders: Order[];
  returns: Return[];
}
