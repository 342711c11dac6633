import { useEffect, useEffectEvent } from 'react';

/** Calls `act` in the next tick after `isDue` has become true, unless it is false again by then. */
export function useNextTick(isDue: boolean, act: () => void): void {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => actNow());
    return () => clearTimeout(timer);
  }, [isDue]);
}
