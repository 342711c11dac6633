import { AppState } from 'react-native';
import { persistStore } from 'redux-persist';
import { setupRefetchListeners } from '@/api/setupRefetchListeners';
import { saveParts } from '@/store/persistence';
import { createStore } from '@/store/store';
import { startListeners } from './startListeners';

// Before `persistStore`: a listener waits for its REHYDRATE action, to report interrupted orders.
startListeners();

/** The one store of the running app, which restores what was saved. */
export const store = createStore();
export const persistor = persistStore(store);

setupRefetchListeners(store.dispatch);

AppState.addEventListener('change', (state) => {
  // The system may end the app at any time from here on.
  if (state === 'active' || !persistor.getState().bootstrapped) return;
  saveParts(store.getState());
  void persistor.flush();
});
