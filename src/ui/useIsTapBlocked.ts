import { useEffect, useState } from 'react';
import { isTapping, afterTaps } from './recentTaps';

/**
 * True while a control that has just appeared must ignore presses: they may be the second half of a double
 * tap on what was there before. Pass `isShown` for a control that stays mounted while it is hidden.
 */
export function useIsTapBlocked(isShown = true): boolean {
  const [isBlocked, setIsBlocked] = useState(isTapping);
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown !== wasShown) {
    setWasShown(isShown);
    setIsBlocked(isShown && isTapping());
  }
  useEffect(() => {
    if (isBlocked) return afterTaps(() => setIsBlocked(false));
  }, [isBlocked]);
  return isBlocked;
}
