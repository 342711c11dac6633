/*
 * Checks, on fake timers, how long a control ignores presses after a tap. `press` sends an event
 * through a handler from `recordTaps`, and `show` mounts the hook, so the order of the two calls
 * decides whether a control was there before the tap.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';
import { recordTaps } from './recentTaps';
import { useIsTapBlocked } from './useIsTapBlocked';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // Recorded taps outlive a test's components: let their time run out before the next test starts.
  wait(1000);
  jest.useRealTimers();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (nativeEvent: object) =>
  recordTaps(() => undefined)?.({ nativeEvent } as GestureResponderEvent);
const tap = () => press({ pageX: 200, pageY: 600 });

const show = (isShown = true) => renderHook(useIsTapBlocked, { initialProps: isShown });

test('a control that appears after a tap is blocked until a double tap is over', () => {
  const before = show();
  tap();
  const { result } = show();
  expect(before.result.current).toBe(false);
  expect(result.current).toBe(true);
  wait(300);
  expect(result.current).toBe(true);
  // Further taps don't extend the time.
  tap();
  // Now 550 ms have passed since the first tap, but only 250 since the second.
  wait(250);
  expect(result.current).toBe(false);
});

test('a control that appears after a key press isn’t blocked', () => {
  // An event without page coordinates stands for a key press.
  press({});
  expect(show().result.current).toBe(false);
});

test('a control that is shown again after a tap is blocked, too', () => {
  const { result, rerender } = show(false);
  tap();
  rerender(true);
  expect(result.current).toBe(true);
  wait(500);
  expect(result.current).toBe(false);
});
