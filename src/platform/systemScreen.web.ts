/** Only in a browser: puts the app into the background, or back in front. */
export function setInFront(isInFront: boolean): void {
  if (!globalThis.document) return;
  if (isInFront) Reflect.deleteProperty(document, 'visibilityState');
  else Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
}

/**
 * Shows a screen of the system or of another app, which covers this one. As on Android, the app is in the
 * background meanwhile, and gets the result before it is active again.
 */
export async function coverApp<Result>(showScreen: () => Promise<Result>): Promise<Result> {
  setInFront(false);
  try {
    return await showScreen();
  } finally {
    setTimeout(setInFront, 0, true);
  }
}
