/*
 * Holds what the app knows about its device: screen size, platform, versions, push token and
 * notification settings. Each handled action replaces its own fields and copies the rest, so the
 * order of the actions matters only where two of them write the same field. Actions for the
 * connection also belong to the accepted union, but they leave this state as it is.
 */
import type { ActionOf } from './ActionOf';
import {
  REQUEST_NOTIIF_PERM_IOS,
  SET_APP_VERSION,
  SET_BUILD_NUMBER,
  SET_DEVICE_HEIGHT,
  SET_DEVICE_TOKEN,
  SET_DEVICE_WIDTH,
  SET_OLD_APP_VERSION,
  SET_PLATFORM_OS,
  SET_REQUEST_ENABLE_NOTIFICATIONS_DATE,
} from './actionTypes';
import type * as deviceActions from './deviceActions';

interface DeviceState {
  screenWidth: number;
  screenHeight: number;
  platformOS: string | null;
  /** How far iOS's status bar pushes the header down. */
  iosBarHeader: number;
  appVersion: string | null;
  oldAppVersion: string | null;
  /** The version that support tickets report. */
  buildNumber: string | null;
  /**
   * Becomes true together with oldAppVersion, and no action here sets it back.
   */
  offlineLoadedDevice: boolean;
  deviceToken: string | null;
  /**
   * Written from two sides: a permission request sets it to true, and SET_OLD_APP_VERSION replaces
   * it with the value it carries, so the later action wins.
   */
  notificationIOS: boolean;
  notificationsRequestDate: number;
}

/**
 * The actions spelled out here have no creator in deviceActions, so their payloads are typed by
 * hand.
 */
type DeviceAction =
  | ActionOf<typeof deviceActions>
  | { type: typeof SET_DEVICE_WIDTH; width: number }
  | { type: typeof SET_DEVICE_HEIGHT; height: number }
  | { type: typeof SET_PLATFORM_OS; platformOS: string }
  | { type: typeof SET_OLD_APP_VERSION; oldAppVersion: string; notificationIOS: boolean }
  | { type: typeof SET_DEVICE_TOKEN; token: string };

export const initialState: DeviceState = {
  screenWidth: 0,
  screenHeight: 0,
  platformOS: null,
  iosBarHeader: 0,
  appVersion: null,
  oldAppVersion: null,
  buildNumber: null,
  offlineLoadedDevice: false,
  deviceToken: null,
  notificationIOS: false,
  notificationsRequestDate: 0,
};

export function deviceReducer(state = initialState, action: DeviceAction): DeviceState {
  switch (action.type) {
    case SET_DEVICE_WIDTH:
      return { ...state, screenWidth: action.width };
    case SET_DEVICE_HEIGHT:
      return { ...state, screenHeight: action.height };
    case SET_PLATFORM_OS: {
      const { platformOS } = action;
      // Derived here so that platform and offset cannot disagree: 'ios' gives 20, any other value
      // 0.
      return { ...state, platformOS, iosBarHeader: platformOS === 'ios' ? 20 : 0 };
    }
    case SET_APP_VERSION:
      return { ...state, appVersion: action.appVersion };
    case SET_OLD_APP_VERSION: {
      const { oldAppVersion, notificationIOS } = action;
      return { ...state, oldAppVersion, notificationIOS, offlineLoadedDevice: true };
    }
    case SET_DEVICE_TOKEN:
      return { ...state, deviceToken: action.token };
    case SET_BUILD_NUMBER:
      return { ...state, buildNumber: action.number };
    case REQUEST_NOTIIF_PERM_IOS:
      return { ...state, notificationIOS: true };
    case SET_REQUEST_ENABLE_NOTIFICATIONS_DATE:
      return { ...state, notificationsRequestDate: action.notificationsRequestDate };
    default:
      return state;
  }
}

export const selectDeviceState = (state: { device: DeviceState }) => state.device;
