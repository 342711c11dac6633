import { afterSheet } from './afterSheet';
import { noteSheet } from './leavingSheets';

jest.mock('./leavingSheets', () => jest.requireActual('./leavingSheets.ios'));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const anywhere = () => true;

/** When the next step is taken, after a sheet that takes so long to leave. */
function measure(leavingMs: number) {
  const start = Date.now();
  const next = jest.fn(() => Date.now() - start);
  setTimeout(noteSheet(true), leavingMs);
  afterSheet(next, anywhere);
  jest.runAllTimers();
  expect(next).toHaveBeenCalledTimes(1);
  return next.mock.results[0]?.value;
}

test.each([
  ['has left in time', 400, 500],
  ['a busy phone holds up', 900, 950],
  ['never says that it is gone', 60_000, 3050],
])('the next step after a sheet that %s', (_case, leavingMs, expected) => {
  expect(measure(leavingMs)).toBe(expected);
});

test('a step that is called off while a sheet is leaving isn’t taken', () => {
  const next = jest.fn();
  const forget = noteSheet(true);
  const callOff = afterSheet(next, anywhere);
  jest.advanceTimersByTime(600);
  forget();
  callOff();
  jest.runAllTimers();
  expect(next).not.toHaveBeenCalled();
});
