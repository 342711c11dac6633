/*
 * Joins the slice reducers and the three RTK Query caches into the store's one reducer. An action
 * reaches every slice reducer, and each sees only its own part of the state, so a sign-out is
 * handled inside the slices and not here. When no slice returns a new object, the previous root
 * object comes back as it was.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { metricsApi } from '@/analytics/metricsApi';
import { esbApi } from '@/api/esbApi';
import { marketplaceApi } from '@/api/marketplaceApi';
import { alertReducer } from './alertSlice';
import { cartReducer } from './cartReducer';
import { catalogReducer } from './catalogReducer';
import { checkoutReducer } from './checkoutReducer';
import { coreReducer } from './coreSlice';
import { deviceReducer } from './deviceReducer';
import { networkReducer } from './networkReducer';
import { notificationsReducer } from './notificationsReducer';
import { ordersReducer } from './ordersReducer';
import { partsReducer } from './partsReducer';
import { paymentReducer } from './paymentReducer';
import { productReducer } from './productReducer';
import { searchPointsReducer } from './searchPointsSlice';
import { serviceReducer } from './serviceReducer';
import { sessionStorageReducer } from './sessionStorageSlice';
import { smartSearchReducer } from './smartSearchReducer';
import { userReducer } from './userReducer';
import { vehiclesReducer } from './vehiclesSlice';
import { wishlistReducer } from './wishlistSlice';

/**
 * Selectors read the state by these keys, and each RTK Query cache must stand under its API's
 * `reducerPath`, or its hooks and middleware won't find it.
 */
const reduce = combineReducers({
  marketplaceApi: marketplaceApi.reducer,
  esbApi: esbApi.reducer,
  metricsApi: metricsApi.reducer,
  alert: alertReducer,
  searchPoints: searchPointsReducer,
  core: coreReducer,
  sessionStorage: sessionStorageReducer,
  vehicles: vehiclesReducer,
  wishlist: wishlistReducer,
  network: networkReducer,
  device: deviceReducer,
  parts: partsReducer,
  product: productReducer,
  cart: cartReducer,
  checkout: checkoutReducer,
  user: userReducer,
  orders: ordersReducer,
  payment: paymentReducer,
  service: serviceReducer,
  notifications: notificationsReducer,
  smartSearch: smartSearchReducer,
  catalog: catalogReducer,
});

/**
 * Follows the map above: after a slice is added, `savedStates.ts` doesn't compile until the slice
 * is listed there, either among the saved states or in `UNSAVED_STATES`.
 */
export type RootState = ReturnType<typeof reduce>;

/**
 * `Reducer<RootState>` accepts any action. With the narrower action types of the older reducers,
 * TypeScript wouldn't let the store dispatch thunks.
 */
export const rootReducer: Reducer<RootState> = (state, action) => reduce(state, action);
