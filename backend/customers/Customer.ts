import type { KeyObject } from 'node:crypto';
import type { Wishlist } from '../../src/api/records/cart';
import type {
  CustomerAddress,
  ProfileNotification,
  WalletBalance,
} from '../../src/api/records/customer';
import type { GarageCar } from '../../src/api/records/vehicles';
import type { AuthProviderInfo } from '../../src/platform/AuthService';

export interface CartLine {
  offerId: number;
  quantity: number;
  reference: string;
}

export type SavedWishlist = Omit<Wishlist, 'count'>;

/** A person with an account, and what belongs to nobody else. */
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
  /** An administrator who acts for this customer. */
  actsFor?: number;

  firstName: string;
  lastName: string;
  /** The national number of the profile, verified or not. */
  phone: string;
  companyName: string;
  isBusiness: boolean;
  businessTier: number;
  /** What she ordered this month, in paise. */
  turnover: number;
  allowSelfRemove: boolean;
  isBlockedRma: boolean;
  /** The key of the device that may sign her in. */
  deviceKey: KeyObject | null;
  notification: ProfileNotification;
  wallet: WalletBalance;

  addresses: CustomerAddress[];
  garage: GarageCar[];
  cart: CartLine[];
  wishlists: SavedWishlist[];
}
