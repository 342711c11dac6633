/** If a screen is removed with its open sheet, iOS closes the modal a moment later, without telling. */
const WINDOW_MS = 50;

/** The sheets that are mounted, and those that are about to be. */
const sheets = new Set<{ isLeaving: boolean }>();
const waiting = new Set<() => void>();

function add(isLeaving: boolean): () => void {
  const sheet = { isLeaving };
  sheets.add(sheet);
  return () => {
    sheets.delete(sheet);
    waiting.forEach((lookAgain) => lookAgain());
  };
}

/** Registers an open or a closing sheet. Returns a function that removes it again a moment later. */
export function registerSheet(isLeaving: boolean): () => void {
  const forget = add(isLeaving);
  return () => void setTimeout(forget, WINDOW_MS);
}

/**
 * Calls `open` once no sheet is closing: iOS never shows a modal that is presented on a closing one. With
 * `beside` it also waits for open sheets, as iOS shows no two side by side. Returns a cancel function.
 */
export function afterSheetsClosed(open: () => void, beside = false): () => void {
  let leavePlace = () => {};
  const lookAgain = () => {
    if ([...sheets].some(({ isLeaving }) => isLeaving || beside)) return;
    waiting.delete(lookAgain);
    // Reserve the place until the new sheet is mounted, so that no other opens first.
    if (beside) leavePlace = add(true);
    open();
  };
  waiting.add(lookAgain);
  lookAgain();
  return () => {
    waiting.delete(lookAgain);
    leavePlace();
  };
}
