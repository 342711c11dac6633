/*
 * Checks the text for an entry's date where the time zone matters, and where the time is left out.
 */
import { describeEntryDate } from './describeEntryDate';

const seconds = (time: Date | number) => Number(time) / 1000;
/**
 * Months count from 0, so 7 is August.
 */
const LOCAL = seconds(new Date(2026, 7, 26, 14, 5));
const UTC = seconds(Date.UTC(2026, 7, 26, 22, 30));

test.each([
  ['added points have the phone’s local time', LOCAL, 'Bought 20 points', 20, "26 Aug'26 14:05"],
  ['points spent on an earlier day have the time in UTC', UTC, 'Correction', -3, "26 Aug'26 22:30"],
  ['the total of a day has no time', UTC, 'Number Plate Search', -3, "26 Aug'26"],
])('%s', (_, date, description, amount, text) => {
  // Two days after the entries, so spent points count as an earlier day.
  jest.useFakeTimers({ now: Date.UTC(2026, 7, 28) });
  expect(describeEntryDate({ date, description, amount })).toBe(text);
  jest.useRealTimers();
});
