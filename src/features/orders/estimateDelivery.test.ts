/*
 * Checks that each accepted form of createdat gives the same day, and that an empty one gives
 * undefined.
 */
import { formatDate } from '@/ui/formatDate';
import { estimateDelivery } from './estimateDelivery';

/**
 * February 2024 has 29 days, so 27 + 1 + 3 is 2 March.
 */
const noon = new Date(2024, 1, 27, 12);

test.each([
  ['a time in seconds', noon.getTime() / 1000, "02 Mar'24"],
  ['a time in seconds as a string', String(noon.getTime() / 1000), "02 Mar'24"],
  ['an ISO date', noon.toISOString(), "02 Mar'24"],
  ['no date', '', undefined],
])('with %s (%j), the estimated delivery is %s', (_, createdat, expected) => {
  const day = estimateDelivery({ createdat, dispatch_days: 1, logistic_days: 3 });
  expect(day && formatDate(day, "DD MMM'YY")).toBe(expected);
});
