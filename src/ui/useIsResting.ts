import { useEffect, useState } from 'react';
import { isTapping, whenTapsAreOver } from './fingerPress';

/**
 * Whether something has come up, or come back, while a finger was tapping: until a double tap is over
 * it takes no presses, which are meant for what was there before.
 */
export function useIsResting(isShown = true): boolean {
  const [isResting, setIsResting] = useState(isTapping);
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown !== wasShown) {
    setWasShown(isShown);
    setIsResting(isShown && isTapping());
  }
  useEffect(() => {
    if (isResting) return whenTapsAreOver(() => setIsResting(false));
  }, [isResting]);
  return isResting;
}
