let isBusy = false;

/**
 * Runs what a menu row does, unless another row was pressed moments ago: pages open with a delay,
 * and two of them would cover each other.
 */
export function throttlePress(busyMs: number, action: () => void): void {
  if (isBusy) return;
  isBusy = true;
  setTimeout(() => (isBusy = false), busyMs);
  action();
}
