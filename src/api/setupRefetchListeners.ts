import { setupListeners } from '@reduxjs/toolkit/query';
import { AppState } from 'react-native';
import { network } from '@/platform/network';
import type { AppDispatch } from '@/store/store';

/** Lets the request caches ask again when the app comes back to the front or to the network. */
export function setupRefetchListeners(dispatch: AppDispatch): () => void {
  return setupListeners(dispatch, (_dispatch, { onFocus, onFocusLost, onOnline, onOffline }) => {
    const appState = AppState.addEventListener('change', (state) => {
      dispatch(state === 'active' ? onFocus() : onFocusLost());
    });
    let wasOnline = true;
    const unsubscribe = network.subscribe(({ isConnected, isInternetReachable }) => {
      const isOnline = Boolean(isConnected) && isInternetReachable !== false;
      if (isOnline !== wasOnline) dispatch(isOnline ? onOnline() : onOffline());
      wasOnline = isOnline;
    });
    return () => {
      appState.remove();
      unsubscribe();
    };
  });
}
