import { useEffect, useRef } from 'react';

/** Returns a function that tells whether the component is still mounted, to call after an `await`. */
export function useIsMounted(): () => boolean {
  const isAtStep = useRef(false);
  useEffect(() => {
    isAtStep.current = true;
    return () => {
      isAtStep.current = false;
    };
  }, []);
  return () => isAtStep.current;
}
