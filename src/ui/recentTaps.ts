import type { GestureResponderEvent, PressableProps } from 'react-native';

const DOUBLE_TAP_MS = 500;

/** Callbacks for the end of a possible double tap; undefined if there was no recent tap. */
let waiting: Set<() => void> | undefined;

function beginTaps() {
  const begun = new Set<() => void>();
  waiting = begun;
  setTimeout(() => {
    if (waiting === begun) waiting = undefined;
    // Run them in one tick, so that React batches the re-renders.
    begun.forEach((wake) => wake());
  }, DOUBLE_TAP_MS);
}

/** Keys, screen readers and unit tests press without coordinates, and never double-tap by mistake. */
const hasCoordinates = (event?: GestureResponderEvent) =>
  Boolean(event?.nativeEvent?.pageX || event?.nativeEvent?.pageY);

/** Wraps a press handler to record each tap: the next one may be the second half of a double tap. */
export function recordTaps(onPress: PressableProps['onPress']): PressableProps['onPress'] {
  if (!onPress) return onPress;
  return (event) => {
    if (hasCoordinates(event)) beginTaps();
    onPress(event);
  };
}

/** Whether a finger has pressed something just now. */
export const isTapping = () => waiting !== undefined;

/** Calls `wake` when no double tap is possible any more, which may be at once. Returns a cancel function. */
export function afterTaps(wake: () => void): () => void {
  const taps = waiting;
  if (taps) taps.add(wake);
  else wake();
  return () => void taps?.delete(wake);
}
