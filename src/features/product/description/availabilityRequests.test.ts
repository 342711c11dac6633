/*
 * Checks, with a faked clock and storage emptied before each test, how long a request is
 * remembered and for whom, and that broken stored JSON neither throws nor blocks new requests.
 */
import { deviceStorage } from '@/platform/deviceStorage';
import { rememberRequest, wasRequested } from './availabilityRequests';

const HOUR = 3_600_000;

beforeEach(() => {
  deviceStorage.clearAll();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('a request counts for one day, for one customer and one part', () => {
  rememberRequest(1, 12);
  jest.advanceTimersByTime(HOUR);
  rememberRequest(1, 13);
  rememberRequest(2, 14);
  jest.advanceTimersByTime(22.9 * HOUR);
  expect([wasRequested(1, 12), wasRequested(1, 13), wasRequested(2, 14)]).toEqual([
    true,
    true,
    true,
  ]);
  expect([wasRequested(2, 12), wasRequested(undefined, 12)]).toEqual([false, false]);
  // Part 12 is now 24 hours old, and the limit is exclusive, so it lapses. Part 13, at 23 hours,
  // still counts.
  jest.advanceTimersByTime(0.1 * HOUR);
  expect([wasRequested(1, 12), wasRequested(1, 13)]).toEqual([false, true]);
});

test('an unreadable stored value counts as no requests', () => {
  deviceStorage.set('requestedPartIds', '{"1":');
  expect(wasRequested(1, 12)).toBe(false);
  rememberRequest(1, 12);
  expect(wasRequested(1, 12)).toBe(true);
});
