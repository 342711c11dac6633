/*
 * Builds the plain actions that report facts about the device and its connection. Two reducers
 * share them: deviceReducer stores versions, build and notification settings, networkReducer the
 * connection, and each passes the other's actions through its default case.
 */
import type { ConnectionInfo } from '@/platform/network';
import {
  CONNECTION_OFFLINE,
  CONNECTION_ONLINE,
  REQUEST_NOTIIF_PERM_IOS,
  SET_APP_VERSION,
  SET_BUILD_NUMBER,
  SET_CONNECTION_INFO,
  SET_REQUEST_ENABLE_NOTIFICATIONS_DATE,
} from './actionTypes';

export const setAppVersion = (appVersion: string) => ({ type: SET_APP_VERSION, appVersion });

export const setBuildNumber = (number: string) => ({ type: SET_BUILD_NUMBER, number });

export const requestNotifPermIOS = () => ({ type: REQUEST_NOTIIF_PERM_IOS });

export const setRequestEnableNotificationsDate = (notificationsRequestDate: number) => ({
  type: SET_REQUEST_ENABLE_NOTIFICATIONS_DATE,
  notificationsRequestDate,
});

export const setConnectionInfo = (connectionInfo: ConnectionInfo) => ({
  type: SET_CONNECTION_INFO,
  connectionInfo,
});

/**
 * Has no payload, as networkReducer sets its flags from the type alone.
 */
export const online = () => ({ type: CONNECTION_ONLINE });

export const offline = () => ({ type: CONNECTION_OFFLINE });
