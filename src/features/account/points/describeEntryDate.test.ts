import { describeEntryDate } from './describeEntryDate';

const seconds = (time: Date | number) => Number(time) / 1000;
const LOCAL = seconds(new Date(2026, 7, 26, 14, 5));
const UTC = seconds(Date.UTC(2026, 7, 26, 22, 30));

test.each([
  ['points added, by the phone’s clock', LOCAL, 'Bought 20 points', 20, "26 Aug'26 14:05"],
  ['points spent before, by that of UTC', UTC, 'Correction', -3, "26 Aug'26 22:30"],
  ['what stands for a day, without a time', UTC, 'Number Plate Search', -3, "26 Aug'26"],
])('%s', (_, date, description, amount, text) => {
  jest.useFakeTimers({ now: Date.UTC(2026, 7, 28) });
  expect(describeEntryDate({ date, description, amount })).toBe(text);
  jest.useRealTimers();
});
