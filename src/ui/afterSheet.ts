import { markPlace } from '@/api/navigationService';

const CLOSING_MS = 500;

/**
 * Takes the next step when a sheet that has just been told to close is gone, unless she has gone
 * elsewhere by then. Work that she has confirmed goes on wherever she is: `isWanted` says so. Gives
 * how to call it off.
 */
export function afterSheet(next: () => void, isWanted = markPlace()): () => void {
  const timer = setTimeout(() => {
    if (isWanted()) next();
  }, CLOSING_MS);
  return () => clearTimeout(timer);
}
