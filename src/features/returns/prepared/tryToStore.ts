/** Changes what the device keeps. Where that fails, as on a full phone, all is as it was: it gives false. */
export function tryToStore(change: () => void): boolean {
  try {
    change();
    return true;
  } catch {
    return false;
  }
}
