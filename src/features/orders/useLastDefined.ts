import { useState } from 'react';

/**
 * Returns the last defined value. Use it to keep showing the old data during a refetch: otherwise the scroll
 * position and the input in open sheets would be lost.
 */
export function useLastDefined<Value>(value: Value | null | undefined): Value | undefined {
  const [kept, setKept] = useState<Value>();
  const latest = value ?? kept;
  if (latest !== kept) setKept(latest);
  return latest;
}
