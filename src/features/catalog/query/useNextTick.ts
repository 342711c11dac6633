import { useEffect, useEffectEvent } from 'react';

/** Does something once it is due: in the next tick, if it still is by then. */
export function useNextTick(isDue: boolean, act: () => void): void {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => actNow());
    return () => clearTimeout(timer);
  }, [isDue]);
}
