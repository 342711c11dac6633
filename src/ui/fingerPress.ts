import type { GestureResponderEvent, PressableProps } from 'react-native';

const DOUBLE_TAP_MS = 500;

/** What waits for the end of the taps that a finger's last press may have begun, while they can go on. */
let waiting: Set<() => void> | undefined;

function beginTaps() {
  const begun = new Set<() => void>();
  waiting = begun;
  setTimeout(() => {
    if (waiting === begun) waiting = undefined;
    // Called one after the other, all controls of a new screen are drawn at once.
    begun.forEach((wake) => wake());
  }, DOUBLE_TAP_MS);
}

/** Keys, screen readers and unit tests press without a place, and never by accident. */
const hasPlace = (event?: GestureResponderEvent) =>
  Boolean(event?.nativeEvent?.pageX || event?.nativeEvent?.pageY);

/** The same action, noting that a finger has begun it: its next tap may be the rest of a double tap. */
export function notePress(onPress: PressableProps['onPress']): PressableProps['onPress'] {
  if (!onPress) return onPress;
  return (event) => {
    if (hasPlace(event)) beginTaps();
    onPress(event);
  };
}

/** Whether a finger has pressed something just now. */
export const isTapping = () => waiting !== undefined;

/** Calls back once the taps are over. The result takes that back. */
export function afterTaps(wake: () => void): () => void {
  const taps = waiting;
  if (taps) taps.add(wake);
  else wake();
  return () => void taps?.delete(wake);
}
