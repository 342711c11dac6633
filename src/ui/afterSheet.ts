import { createSameScreenCheck } from '@/api/navigationService';
import { SHEET_CLOSING_MS } from '@/config/waits';
import { afterSheetsClosed } from './leavingSheets';

/**
 * Takes the next step when a sheet that has just been told to close is gone, unless she has gone
 * elsewhere by then. Work that she has confirmed goes on wherever she is: `isWanted` says so. Gives
 * how to call it off.
 */
export function afterSheet(next: () => void, isWanted = createSameScreenCheck()): () => void {
  const takeStep = () => {
    if (isWanted()) next();
  };
  let callOff = () => clearTimeout(timer);
  const timer = setTimeout(() => {
    callOff = afterSheetsClosed(takeStep);
  }, SHEET_CLOSING_MS);
  return () => callOff();
}
