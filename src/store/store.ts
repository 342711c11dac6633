import { configureStore } from '@reduxjs/toolkit';
import { persistReducer } from 'redux-persist';
import { metricsApi } from '@/analytics/metricsApi';
import { metricsMiddleware } from '@/analytics/metricsMiddleware';
import { apiErrorMiddleware } from '@/api/apiErrorMiddleware';
import { esbApi } from '@/api/esbApi';
import { marketplaceApi } from '@/api/marketplaceApi';
import { listenerMiddleware } from './listeners';
import { createPersistConfig, restoreToken } from './persistence';
import { rootReducer } from './rootReducer';

/** A store with nothing in it yet. `persistStore` restores and saves its state. */
export function createStore() {
  const config = createPersistConfig((credentials) => {
    store.dispatch(restoreToken(credentials));
  });
  // Not inlined: inside `configureStore`, TypeScript can't infer the type of the state.
  const reducer = persistReducer(config, rootReducer);
  const store = configureStore({
    reducer,
    // Actions carry the customer's token.
    devTools: __DEV__,
    middleware: (getDefault) =>
      getDefault({ serializableCheck: false, immutableCheck: false })
        .prepend(listenerMiddleware.middleware)
        .concat(
          apiErrorMiddleware,
          metricsMiddleware,
          marketplaceApi.middleware,
          esbApi.middleware,
          metricsApi.middleware,
        ),
  });
  return store;
}

export type AppStore = ReturnType<typeof createStore>;
export type AppDispatch = AppStore['dispatch'];
