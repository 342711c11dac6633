import { createSameScreenCheck } from '@/api/navigationService';
import { SHEET_CLOSING_MS } from '@/config/waits';
import { afterSheetsClosed } from './leavingSheets';

/**
 * Calls `next` once the sheet that is closing has gone, unless another screen is in front by then.
 * For work that the customer has confirmed and that must go on anyway, pass an `isWanted` that returns true.
 * Returns a cancel function.
 */
export function afterSheet(next: () => void, isWanted = createSameScreenCheck()): () => void {
  const callNext = () => {
    if (isWanted()) next();
  };
  let cancel = () => clearTimeout(timer);
  const timer = setTimeout(() => {
    cancel = afterSheetsClosed(callNext);
  }, SHEET_CLOSING_MS);
  return () => cancel();
}
