import { useEffect, useState } from 'react';
import { isTapping, afterTaps } from './fingerPress';

/**
 * Whether something has come up, or come back, while a finger was tapping: until a double tap is over
 * it takes no presses, which are meant for what was there before.
 */
export function useIsTapBlocked(isShown = true): boolean {
  const [isResting, setIsResting] = useState(isTapping);
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown !== wasShown) {
    setWasShown(isShown);
    setIsResting(isShown && isTapping());
  }
  useEffect(() => {
    if (isResting) return afterTaps(() => setIsResting(false));
  }, [isResting]);
  return isResting;
}
