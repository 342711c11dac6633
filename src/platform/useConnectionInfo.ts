import { useEffect, useState } from 'react';
import { network, type ConnectionInfo } from './network';

const NOT_KNOWN_YET: ConnectionInfo = {
  type: 'unknown',
  isConnected: null,
  isInternetReachable: null,
  details: null,
};

/** The device's connection as it is now. */
export function useConnectionInfo(): ConnectionInfo {
  const [info, setInfo] = useState(NOT_KNOWN_YET);
  useEffect(() => network.subscribe(setInfo), []);
  return info;
}
