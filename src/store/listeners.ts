import { createListenerMiddleware } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer';
import type { AppDispatch } from './store';

export const listenerMiddleware = createListenerMiddleware();

/** Runs an effect after an action, so that a higher layer can react to the actions of a lower one. */
export const startAppListening = listenerMiddleware.startListening.withTypes<
  RootState,
  AppDispatch
>();
