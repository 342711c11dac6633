import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

/** The result of the open picker. Only the last picker ever settles: the package forgets the others. */
let pending: Promise<unknown> | undefined;
const listeners = new Set<() => void>();

const isOpen = () => pending !== undefined;

function setPending(result?: Promise<unknown>) {
  pending = result;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Takes the result of a gallery, camera or cropper, and returns it. On iOS these cover the app's sheets and
 * dialogs, which can't open or close meanwhile.
 */
export function trackPicker<Result>(result: Promise<Result>): Promise<Result> {
  if (Platform.OS !== 'ios') return result;
  setPending(result);
  // In the next tick: a camera beneath the cropper is to close without showing again.
  const end = () => void setTimeout(() => pending === result && setPending());
  result.then(end, end);
  return result;
}

export const useIsPickerOpen = (): boolean => useSyncExternalStore(subscribe, isOpen);

/** Resolves once no picker is open. */
export const waitForPicker = (): Promise<void> =>
  new Promise((resolve) => {
    if (!isOpen()) return resolve();
    const stop = subscribe(() => {
      if (isOpen()) return;
      stop();
      resolve();
    });
  });
