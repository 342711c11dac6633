/** Runs a change of the device's storage. Returns false if that fails, such as on a full phone. */
export function tryToStore(change: () => void): boolean {
  try {
    change();
    return true;
  } catch {
    return false;
  }
}
