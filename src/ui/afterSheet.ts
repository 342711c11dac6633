const CLOSING_MS = 500;

/** Takes the next step when a sheet that has just been told to close is gone. */
export function afterSheet(next: () => void): void {
  setTimeout(next, CLOSING_MS);
}
