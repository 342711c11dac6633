import { useEffect, useEffectEvent } from 'react';
import { network } from '@/platform/network';

/** Calls `retry` when the phone is online again after a loss of the connection, if something `hasFailed`. */
export function useRetryWhenOnline(hasFailed: boolean, retry: () => void): void {
  const onOnline = useEffectEvent(retry);
  useEffect(() => {
    if (!hasFailed) return;
    let wasOffline = false;
    return network.subscribe(({ isInternetReachable }) => {
      if (wasOffline && isInternetReachable) onOnline();
      wasOffline = isInternetReachable === false;
    });
  }, [hasFailed]);
}
