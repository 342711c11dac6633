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
  /** How she got and spent her points. The oldest first. */
  points: PointsHistoryEntry[];
  /** The ids of the parts whose numbers she has paid for. */
  paidNumbers: number[];

  addresses: CustomerAddress[];
  garage: GarageCar[];
  cart: CartLine[];
  wishlists: SavedWishlist[];
  /** The newest last. */
  orders: Order[];
  returns: Return[];
}
