/** A sheet that a busy phone holds up for longer is no longer waited for. */
const LONGEST_MS = 3000;
/** The system takes a window away a moment after the app has. */
const WINDOW_MS = 50;

const leaving = new Set<symbol>();
const waiting = new Set<() => void>();

/** Notes a sheet that is on its way out. Gives how to say that it is gone, or up again. */
export function noteLeavingSheet(): () => void {
  const sheet = Symbol('sheet');
  const forget = () => {
    clearTimeout(timer);
    leaving.delete(sheet);
    if (leaving.size === 0) waiting.forEach((goOn) => goOn());
  };
  const timer = setTimeout(forget, LONGEST_MS);
  leaving.add(sheet);
  return forget;
}

/**
 * Opens something at once, or when the last sheet that is leaving has gone: what an iPhone is told to
 * show on such a sheet never appears. Gives how to call it off.
 */
export function whenSheetsAreGone(open: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const goOn = () => {
    waiting.delete(goOn);
    timer = setTimeout(open, WINDOW_MS);
  };
  if (leaving.size === 0) open();
  else waiting.add(goOn);
  return () => {
    waiting.delete(goOn);
    clearTimeout(timer);
  };
}
