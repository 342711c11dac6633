/** A sheet that a busy phone holds up for longer is no longer waited for. */
const LONGEST_MS = 3000;
/** The system takes a window away a moment after the app has. */
const WINDOW_MS = 50;

/** Those whose windows are there. */
const sheets = new Set<{ isLeaving: boolean }>();
const waiting = new Set<() => void>();

/** Notes a sheet that is up or on its way out. Gives how to say that it no longer is. */
export function noteSheet(isLeaving: boolean): () => void {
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
 * Opens something at once, or when the last sheet that is leaving has gone: what an iPhone is told to
 * show on such a sheet never appears. Nor does another sheet `beside` one that is up, so that waits for
 * all of them. Gives how to call it off.
 */
export function afterSheetsClosed(open: () => void, beside = false): () => void {
  const isFree = () => ![...sheets].some(({ isLeaving }) => isLeaving || beside);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let leavePlace = () => {};
  const takePlace = () => {
    // Another may come before this one's window is there. As for one that leaves, nobody waits forever.
    if (beside) leavePlace = noteSheet(true);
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
