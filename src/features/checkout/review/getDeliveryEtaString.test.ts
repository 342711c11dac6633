/*
 * Runs the delivery text through a table of fixed moments, so the results don't depend on the day
 * of the run.
 */
import type { DeliveryType } from '@/api/records/checkout';
import { getDeliveryEtaString } from './getDeliveryEtaString';

// 1 January 2027 is a Friday, the 3rd a Sunday.
const FRIDAY = new Date(2027, 0, 1, 12);
const SATURDAY = new Date(2027, 0, 2, 12);
/**
 * `getDay()` is 0 here, so the named days reach up to the 11th: Saturday the 9th is a weekday,
 * Monday the 11th a date.
 */
const SUNDAY = new Date(2027, 0, 3, 12);

// Seen on Friday, Sunday at 23:59:59 is still named by its weekday, while Monday at midnight
// already gets a date.
test.each<[Date, DeliveryType, Date, string]>([
  [FRIDAY, 'standard', new Date(2027, 0, 1, 23, 59), 'Today'],
  [FRIDAY, 'express', new Date(2027, 0, 1, 14, 5), 'Today, by 14:05pm'],
  [FRIDAY, 'standard', new Date(2027, 0, 2), 'by Tomorrow'],
  [FRIDAY, 'self-pickup', new Date(2027, 0, 2, 9, 30), 'Tomorrow, by 09:30am'],
  [FRIDAY, 'standard', new Date(2027, 0, 3, 23, 59, 59), 'by Sunday'],
  [FRIDAY, 'standard', new Date(2027, 0, 4), 'by January 4th'],
  [FRIDAY, 'express', new Date(2027, 1, 22, 18), 'February 22nd, by 18:00pm'],
  [FRIDAY, 'standard', new Date(2027, 2, 12), 'by March 12th'],
  [FRIDAY, 'standard', new Date(2027, 2, 31), 'by March 31st'],
  [FRIDAY, 'standard', new Date(2027, 4, 3), 'by May 3rd'],
  [FRIDAY, 'standard', new Date(2026, 11, 30), 'by Wednesday'],
  [SATURDAY, 'standard', new Date(2027, 0, 3), 'by Tomorrow'],
  [SUNDAY, 'standard', new Date(2027, 0, 9), 'by Saturday'],
  [SUNDAY, 'standard', new Date(2027, 0, 11), 'by January 11th'],
])('seen on %s, %s delivery for %s comes "%s"', (now, type, date, text) => {
  const option = { id: 1, type, name: '', deliveryTotal: 0, isAvailable: true };
  // `eta` is in seconds, but `getTime()` returns milliseconds.
  expect(getDeliveryEtaString({ ...option, eta: date.getTime() / 1000 }, now)).toBe(text);
});
