import { configureStore } from '@reduxjs/toolkit';
import { AppState } from 'react-native';
import { persistReducer, persistStore } from 'redux-persist';
import '@/analytics/logShownAlerts';
import { metricsApi } from '@/analytics/metricsApi';
import { metricsMiddleware } from '@/analytics/metricsMiddleware';
import { apiErrorMiddleware } from '@/api/apiErrorMiddleware';
import { esbApi } from '@/api/esbApi';
import { followDevice } from '@/api/followDevice';
import { marketplaceApi } from '@/api/marketplaceApi';
import { listenerMiddleware } from './listeners';
import { createPersistConfig, restoreToken, saveParts } from './persistence';
import { rootReducer } from './rootReducer';

/** A store with nothing in it yet. `persistStore` restores and saves its state. */
export function createStore() {
  const config = createPersistConfig((credentials) => {
    store.dispatch(restoreToken(credentials));
  });
  // On a line of its own: written inside, the state's type is lost.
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

export const store = createStore();
export const persistor = persistStore(store);

followDevice(store.dispatch);

AppState.addEventListener('change', (state) => {
  // The system may end the app at any time from here on.
  if (state === 'active' || !persistor.getState().bootstrapped) return;
  saveParts(store.getState());
  void persistor.flush();
});
