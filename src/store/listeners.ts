import { createListenerMiddleware } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer';
import type { AppDispatch } from './store';

export const listenerMiddleware = createListenerMiddleware();

/** Runs an effect after an action has changed the state, in a layer above the one that sends it. */
export const startAppListening = listenerMiddleware.startListening.withTypes<
  RootState,
  AppDispatch
>();
