import { useState } from 'react';

/**
 * What was there last, while it is loaded again: so she keeps her place, and what she is typing in a
 * sheet. Undefined until it has been there once.
 */
export function useLastDefined<Value>(value: Value | null | undefined): Value | undefined {
  const [kept, setKept] = useState<Value>();
  const latest = value ?? kept;
  if (latest !== kept) setKept(latest);
  return latest;
}
