import { useEffect, useState } from 'react';
import { PanResponder } from 'react-native';
import { useSharedValue, withDelay, withTiming, type SharedValue } from 'react-native-reanimated';

/** Greater than the distance after which a scroll view claims the gesture, so that content still scrolls. */
const START_DISTANCE = 16;
const CLOSE_DISTANCE = 100;
const CLOSE_SPEED = 0.8;
const LEAVING_MS = 500;

function createSwipe(distance: SharedValue<number>) {
  let onSwipeDown: (() => void) | undefined;
  const goBack = (delay = 0) => distance.set(withDelay(delay, withTiming(0, { duration: 200 })));
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      onSwipeDown !== undefined && dy > START_DISTANCE && dy > 2 * Math.abs(dx),
    onPanResponderMove: (_event, { dy }) => distance.set(Math.max(0, dy)),
    onPanResponderRelease: (_event, { dy, vy }) => {
      const isFarEnough = dy > CLOSE_DISTANCE || vy > CLOSE_SPEED;
      if (isFarEnough) onSwipeDown?.();
      // A closing view slides out from where the finger released it: reset the distance after that.
      goBack(isFarEnough ? LEAVING_MS : 0);
    },
    onPanResponderTerminate: () => goBack(),
  });
  return {
    panHandlers,
    // In a browser the drag may have begun before the content reports that it scrolls: end the drag then.
    scrollHandlers: { onScrollShouldSetResponderCapture: () => distance.get() > 0 },
    listen(listener: (() => void) | undefined) {
      onSwipeDown = listener;
    },
  };
}

/**
 * Lets a view be dragged down while it has an `onSwipeDown`, which runs when the finger lifts far
 * enough from where it began. `distance` is how far the view is dragged now. Pass `panHandlers` to the view
 * and `scrollHandlers` to its parent: they end the drag when content in the view scrolls.
 */
export function useSwipeDown(onSwipeDown: (() => void) | undefined) {
  const distance = useSharedValue(0);
  const [{ listen, ...handlers }] = useState(() => createSwipe(distance));
  useEffect(() => listen(onSwipeDown), [listen, onSwipeDown]);
  return { distance, ...handlers };
}
