import * as alert from './alertSlice';
import * as cart from './cartReducer';
import * as catalog from './catalogReducer';
import * as checkout from './checkoutReducer';
import * as core from './coreSlice';
import * as device from './deviceReducer';
import * as network from './networkReducer';
import * as notifications from './notificationsReducer';
import * as orders from './ordersReducer';
import * as parts from './partsReducer';
import * as payment from './paymentReducer';
import * as product from './productReducer';
import type { RootState } from './rootReducer';
import * as searchPoints from './searchPointsSlice';
import * as service from './serviceReducer';
import * as user from './userReducer';
import * as vehicles from './vehiclesSlice';
import * as wishlist from './wishlistSlice';

/** These start anew at every launch. */
export const UNSAVED_STATES = [
  'marketplaceApi',
  'esbApi',
  'sessionStorage',
  'smartSearch',
] as const;

interface SavedState {
  initialState?: object;
  /** Flags of pending requests: no request survives a restart. */
  busyFields?: readonly string[];
  /** Secrets, functions, and data that would be out of date. */
  unsavedFields?: readonly string[];
}

const savedStates: Record<Exclude<keyof RootState, (typeof UNSAVED_STATES)[number]>, SavedState> = {
  // RTK Query's own fields about requests, none of which survives a restart.
  metricsApi: { busyFields: ['queries', 'mutations', 'provided', 'subscriptions', 'config'] },
  alert,
  searchPoints,
  core,
  vehicles,
  wishlist,
  network,
  device,
  parts,
  product,
  cart,
  checkout,
  user,
  orders,
  payment,
  service,
  notifications,
  catalog,
};

/** The fields of each state that aren't saved, and so have their initial values after a restart. */
export const omittedFields: Partial<Record<string, readonly string[]>> = Object.fromEntries(
  Object.entries<SavedState>(savedStates).map(([name, { busyFields = [], unsavedFields = [] }]) => [
    name,
    [...busyFields, ...unsavedFields],
  ]),
);
