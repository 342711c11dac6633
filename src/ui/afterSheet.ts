const CLOSING_MS = 500;

/** Takes the next step when a sheet that has just been told to close is gone. Gives how to call it off. */
export function afterSheet(next: () => void): () => void {
  const timer = setTimeout(next, CLOSING_MS);
  return () => clearTimeout(timer);
}
