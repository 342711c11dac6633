import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { PinInfo, StateListEntry } from '@/api/records/customer';

/** The backend's verdict on this version of the app. 406 means that it is no longer served. */
export interface AppStatus {
  status?: number;
}

export interface CoreState {
  pinInfoLoading: boolean;
  pinInfo: PinInfo | null;
  pinInfoError: ApiErrorBody | null;
  statesLoading: boolean;
  states: StateListEntry[];
  statesError: ApiErrorBody | null;
  /** The PIN that a customer without a shipping address entered. */
  guestPinInfo: PinInfo | null;
  appStatusLoading: boolean;
  appStatus: AppStatus | null;
  appStatusError: ApiErrorBody | null;
  supportButtonVisible: boolean;
  /** The bell has played its animation, which runs only once. */
  notificationsIconAnimated: boolean;
  /** A link or push notification is about to open its screen: sheets close themselves. */
  notificationTransition: boolean;
  /** The home page is to open its car selection again. */
  shouldOpenHomePopup: boolean;
  /** The link that the app was opened with, until the home page is reached. */
  initialUrl: string | null;
  /** 0 to 3 as chosen on the debug screen; null leaves it to the remote configuration. */
  debugMode: number | null;
}

export const initialState: CoreState = {
  pinInfoLoading: false,
  pinInfo: null,
  pinInfoError: null,
  statesLoading: false,
  states: [],
  statesError: null,
  guestPinInfo: null,
  appStatusLoading: false,
  appStatus: null,
  appStatusError: null,
  supportButtonVisible: true,
  notificationsIconAnimated: false,
  notificationTransition: false,
  shouldOpenHomePopup: false,
  initialUrl: null,
  debugMode: null,
};

export const busyFields = [
  'pinInfoLoading',
  'statesLoading',
  'appStatusLoading',
  'notificationTransition',
] satisfies (keyof CoreState)[];

/**
 * `initialUrl` may contain a one-time sign-in code. `appStatusError` would keep blocking an app version
 * that the backend accepts again.
 */
export const unsavedFields = ['initialUrl', 'appStatusError'] satisfies (keyof CoreState)[];

const coreSlice = createSlice({
  name: 'core',
  initialState,
  reducers: {
    clearPinInfo(state) {
      state.pinInfo = null;
    },
    clearPinError(state) {
      state.pinInfoError = null;
    },
    requestPinInfo(state) {
      state.pinInfoLoading = true;
      state.pinInfoError = null;
    },
    receiveValidatePin(state, { payload }: PayloadAction<PinInfo | null>) {
      state.pinInfoLoading = false;
      state.pinInfo = payload;
    },
    receiveErrorPinInfo(state, { payload }: PayloadAction<ApiErrorBody>) {
      state.pinInfoLoading = false;
      state.pinInfoError = payload;
    },
    setGuestPinInfo(state, { payload }: PayloadAction<PinInfo>) {
      state.guestPinInfo = payload;
    },
    clearGuestPinInfo(state) {
      state.guestPinInfo = null;
    },
    requestAppStatus(state) {
      state.appStatusLoading = true;
      state.appStatus = null;
      state.appStatusError = null;
    },
    receiveAppStatus(state, { payload }: PayloadAction<AppStatus>) {
      state.appStatusLoading = false;
      state.appStatus = payload;
    },
    receiveErrorAppStatus(state, { payload }: PayloadAction<ApiErrorBody>) {
      state.appStatusLoading = false;
      state.appStatus = null;
      state.appStatusError = payload;
    },
    receiveStates(state, { payload }: PayloadAction<StateListEntry[]>) {
      state.statesLoading = false;
      state.states = payload;
    },
    receiveErrorStates(state, { payload }: PayloadAction<ApiErrorBody>) {
      state.statesLoading = false;
      state.statesError = payload;
    },
    setSupportButtonVisibility(state, { payload }: PayloadAction<boolean>) {
      state.supportButtonVisible = payload;
    },
    setNotificationsIconAnimated(state) {
      state.notificationsIconAnimated = true;
    },
    setHomePopupState(state, { payload }: PayloadAction<boolean>) {
      state.shouldOpenHomePopup = payload;
    },
    setInitialUrl(state, { payload }: PayloadAction<string | null>) {
      state.initialUrl = payload;
    },
    setNotificationTransition(state, { payload }: PayloadAction<boolean>) {
      state.notificationTransition = payload;
    },
    setDebugMode(state, { payload }: PayloadAction<number | null>) {
      state.debugMode = payload;
    },
  },
  selectors: {
    selectCoreState: (state) => state,
    selectSupportButtonVisible: (state) => state.supportButtonVisible,
    selectInitialUrl: (state) => state.initialUrl,
    selectNotificationTransition: (state) => state.notificationTransition,
    selectGuestPinInfo: (state) => state.guestPinInfo,
  },
});

export const coreReducer = coreSlice.reducer;

export const {
  clearPinInfo,
  clearPinError,
  requestPinInfo,
  receiveValidatePin,
  receiveErrorPinInfo,
  setGuestPinInfo,
  clearGuestPinInfo,
  requestAppStatus,
  receiveAppStatus,
  receiveErrorAppStatus,
  receiveStates,
  receiveErrorStates,
  setSupportButtonVisibility,
  setNotificationsIconAnimated,
  setHomePopupState,
  setInitialUrl,
  setNotificationTransition,
  setDebugMode,
} = coreSlice.actions;

export const {
  selectCoreState,
  selectSupportButtonVisible,
  selectInitialUrl,
  selectNotificationTransition,
  selectGuestPinInfo,
} = coreSlice.selectors;
