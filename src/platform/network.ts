import NetInfo from '@react-native-community/netinfo';

export type ConnectionType =
  'unknown' | 'none' | 'cellular' | 'wifi' | 'bluetooth' | 'ethernet' | 'wimax' | 'vpn' | 'other';

/** One reading of the device's connection; null where the system can't tell yet. */
export interface ConnectionInfo {
  type: ConnectionType;
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
  isWifiEnabled?: boolean;
  details: {
    isConnectionExpensive?: boolean;
    cellularGeneration?: '2g' | '3g' | '4g' | '5g' | null;
  } | null;
}

export interface Network {
  /** The last reading, or the first one when there is none yet. */
  fetch(): Promise<ConnectionInfo>;
  /** A new reading, with a new test of whether the internet answers. */
  refresh(): Promise<ConnectionInfo>;
  /**
   * Reports the current reading soon, and every later one, also those of `refresh`. Leaves out readings that
   * can't tell yet whether the internet is reachable. Returns a function that removes the listener.
   */
  subscribe(listener: (info: ConnectionInfo) => void): () => void;
}

/** Android finds no internet behind a VPN that doesn't name the network beneath it. Let the requests find out. */
const correct = (info: ConnectionInfo): ConnectionInfo =>
  info.type === 'vpn' ? { ...info, isInternetReachable: true } : info;

export const network: Network = {
  fetch: async () => correct(await NetInfo.fetch()),
  refresh: async () => correct(await NetInfo.refresh()),
  subscribe: (listener) =>
    NetInfo.addEventListener((info) => {
      // Null on an iPhone that has just connected, while it tests the internet.
      if (info.isInternetReachable !== null) listener(correct(info));
    }),
};
