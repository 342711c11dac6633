import { useState } from 'react';

/**
 * Keeps the response to an older request from replacing that of a newer one. Call the returned function
 * when a request starts, or to cancel the last one. It returns a check that stays true until the next call.
 */
export function useLatestRequest(): () => () => boolean {
  const [startRequest] = useState(() => {
    let latest = 0;
    return () => {
      const request = ++latest;
      return () => request === latest;
    };
  });
  return startRequest;
}
