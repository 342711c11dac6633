import { afterSheet } from './afterSheet';
import { registerSheet } from './leavingSheets';

jest.mock('./leavingSheets', () => jest.requireActual('./leavingSheets.ios'));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const anywhere = () => true;

/** The time until `next` is called, if the sheet needs `leavingMs` to close. */
function measure(leavingMs: number) {
  const start = Date.now();
  const next = jest.fn(() => Date.now() - start);
  setTimeout(registerSheet(true), leavingMs);
  afterSheet(next, anywhere);
  jest.runAllTimers();
  expect(next).toHaveBeenCalledTimes(1);
  return next.mock.results[0]?.value;
}

test.each([
  ['closes in time', 400, 500],
  ['is held up by a busy phone', 900, 950],
  ['closes only just in time', 480, 530],
])('after a sheet that %s (%i ms), `next` is called after %i ms', (_case, leavingMs, expected) => {
  expect(measure(leavingMs)).toBe(expected);
});

test('`next` isn’t called if it was cancelled while a sheet was closing', () => {
  const next = jest.fn();
  const forget = registerSheet(true);
  const cancel = afterSheet(next, anywhere);
  jest.advanceTimersByTime(600);
  forget();
  cancel();
  jest.runAllTimers();
  expect(next).not.toHaveBeenCalled();
});
