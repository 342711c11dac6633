import { useEffect, useRef } from 'react';

/** Gives what tells whether she is still at the step: she may leave it while it is at work. */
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
