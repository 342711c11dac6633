/*
 * Registers a store listener that logs each dispatched `showAlert` with its message; nothing is
 * logged before `logShownAlerts` is called.
 */
import { showAlert } from '@/store/alertSlice';
import { startAppListening } from '@/store/listeners';
import { EVENT_MODAL_SHOW } from './events';
import { FirebaseService } from './FirebaseService';

export const logShownAlerts = () =>
  startAppListening({
    actionCreator: showAlert,
    effect: ({ payload }) =>
      FirebaseService.logEvent(EVENT_MODAL_SHOW, { message: payload.alertMessage }),
  });
