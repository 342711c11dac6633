/*
 * Tracks the connection in two independent ways: the online and offline actions set the flags
 * together, while SET_CONNECTION_INFO replaces the reported details and leaves the flags alone.
 */
import type { ConnectionInfo } from '@/platform/network';
import type { ActionOf } from './ActionOf';
import { CONNECTION_OFFLINE, CONNECTION_ONLINE, SET_CONNECTION_INFO } from './actionTypes';
import type * as deviceActions from './deviceActions';

interface NetworkState {
  /** The connection as the device last reported it. Read only this field: nothing updates the others. */
  connectionInfo: ConnectionInfo | null;
  connected: boolean;
  isConnected: boolean;
  /**
   * Absent until the first online or offline action, then true for good.
   */
  connectionChecked?: boolean;
}

/**
 * The two flags start out different; the first online or offline action gives both the same value.
 */
export const initialState: NetworkState = {
  connectionInfo: null,
  connected: true,
  isConnected: false,
};

export function networkReducer(
  state = initialState,
  action: ActionOf<typeof deviceActions>,
): NetworkState {
  switch (action.type) {
    case CONNECTION_ONLINE:
      return { ...state, connectionChecked: true, connected: true, isConnected: true };
    case CONNECTION_OFFLINE:
      return { ...state, connectionChecked: true, connected: false, isConnected: false };
    case SET_CONNECTION_INFO:
      return { ...state, connectionInfo: action.connectionInfo };
    default:
      return state;
  }
}

export const selectNetworkState = (state: { network: NetworkState }) => state.network;
