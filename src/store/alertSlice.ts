import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A toast: the short message at the foot of the screen. */
export interface TimeoutAlertParams {
  type: 'success' | 'warning' | 'error';
  message: string;
  /** `false` shows the message at the very foot, where most screens have their bar of buttons. */
  buttons?: boolean;
}

interface AlertState {
  alertHeader: string | null;
  /** HTML. Its links are opened by `navigateByUrl`. */
  alertMessage: string | null;
  alertState: boolean;
  timeoutAlertParams: TimeoutAlertParams | null;
}

export const initialState: AlertState = {
  alertHeader: null,
  alertMessage: null,
  alertState: false,
  timeoutAlertParams: null,
};

const alertSlice = createSlice({
  name: 'alert',
  initialState,
  reducers: {
    showAlert(
      state,
      { payload }: PayloadAction<{ alertHeader: string | null; alertMessage: string }>,
    ) {
      state.alertState = true;
      state.alertHeader = payload.alertHeader;
      state.alertMessage = payload.alertMessage;
    },
    /** The texts stay, so that they can still be read while the box fades. */
    hideAlert(state) {
      state.alertState = false;
    },
    showTimeoutAlert(state, { payload }: PayloadAction<TimeoutAlertParams>) {
      // A new object, so that the timer starts again when the same toast is shown twice.
      state.timeoutAlertParams = { ...payload };
    },
    hideTimeoutAlert(state) {
      state.timeoutAlertParams = null;
    },
  },
  selectors: { selectAlertState: (state) => state },
});

export const alertReducer = alertSlice.reducer;
export const { showAlert, hideAlert, showTimeoutAlert, hideTimeoutAlert } = alertSlice.actions;
export const { selectAlertState } = alertSlice.selectors;

/** Shows an error toast with this text. For a failed request use `showError`. */
export const showErrorText = (message: string) => showTimeoutAlert({ type: 'error', message });
