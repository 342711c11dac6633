import { useEffect, useState } from 'react';

/**
 * Whether something has been shown for so long that a press on it is meant for it. An earlier one is
 * the rest of a double tap on what was there before.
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
