import { useEffect, useState } from 'react';

const DOUBLE_TAP_MS = 500;

/**
 * Whether lines of a list have just come or gone. Another one then lies where the customer's finger
 * is: the rest of a double tap must not reach it.
 */
export function useHasJustChanged(lineCount: number): boolean {
  const [settledCount, setSettledCount] = useState(lineCount);
  useEffect(() => {
    const timer = setTimeout(() => setSettledCount(lineCount), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [lineCount]);
  return lineCount !== settledCount;
}
