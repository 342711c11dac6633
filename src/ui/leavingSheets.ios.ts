/** The longest wait for a sheet to close. A busy phone may hold it up. */
const LONGEST_MS = 3000;
/** iOS removes a modal's window a moment after the app has unmounted the modal. */
const WINDOW_MS = 50;

/** The sheets that are mounted, and those that are about to be. */
const sheets = new Set<{ isLeaving: boolean }>();
const waiting = new Set<() => void>();

/** Registers an open or a closing sheet. Returns a function that removes it again. */
export function registerSheet(isLeaving: boolean): () => void {
  const sheet = { isLeaving };
  const forget = () => {
    clearTimeout(timer);
    sheets.delete(sheet);
    waiting.forEach((lookAgain) => lookAgain());
  };
  const timer = isLeaving ? setTimeout(forget, LONGEST_MS) : undefined;
  sheets.add(sheet);
  return forget;
}

/**
 * Calls `open` once no sheet is closing: iOS never shows a modal that is presented on a closing one. With
 * `beside` it also waits for open sheets, as iOS shows no two side by side. Returns a cancel function.
 */
export function afterSheetsClosed(open: () => void, beside = false): () => void {
  const isFree = () => ![...sheets].some(({ isLeaving }) => isLeaving || beside);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let leavePlace = () => {};
  const takePlace = () => {
    // Reserve the place until the new sheet is mounted, so that no other opens first. The reservation
    // expires like the wait for a closing sheet.
    if (beside) leavePlace = registerSheet(true);
    open();
  };
  const lookAgain = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (!isFree()) return;
      waiting.delete(lookAgain);
      takePlace();
    }, WINDOW_MS);
  };
  if (isFree()) takePlace();
  else waiting.add(lookAgain);
  return () => {
    waiting.delete(lookAgain);
    clearTimeout(timer);
    leavePlace();
  };
}
