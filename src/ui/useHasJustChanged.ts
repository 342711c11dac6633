import { useEffect, useState } from 'react';

const DOUBLE_TAP_MS = 500;

/**
 * True for 500 ms after a list has got more or fewer lines. Ignore presses meanwhile: another line may have
 * moved under the finger, and the second half of a double tap would press it.
 */
export function useHasJustChanged(lineCount: number): boolean {
  const [settledCount, setSettledCount] = useState(lineCount);
  useEffect(() => {
    const timer = setTimeout(() => setSettledCount(lineCount), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [lineCount]);
  return lineCount !== settledCount;
}
