import { useEffect, useState } from 'react';

/**
 * True once something has been visible for `afterMs`. Ignore presses before that: they may be the second
 * half of a double tap on what was there before.
 */
export function useIsShownFor(afterMs: number, isShown = true): boolean {
  const [isSettled, setIsSettled] = useState(false);
  if (isSettled && !isShown) setIsSettled(false);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setIsSettled(true), afterMs);
    return () => clearTimeout(timer);
  }, [isShown, afterMs]);
  return isSettled;
}
