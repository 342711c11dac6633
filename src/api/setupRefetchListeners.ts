import { setupListeners } from '@reduxjs/toolkit/query';
import { AppState } from 'react-native';
import { network } from '@/platform/network';
import type { AppDispatch } from '@/store/store';

/** Tells RTK Query when the app returns to the foreground or goes online, so that it refetches. */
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
