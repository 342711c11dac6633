import type { PointsHistoryEntry } from '@/api/records/points';
import { formatDate } from '@/ui/formatDate';

/** Entries with these descriptions are totals of a whole day, so their time means nothing. */
const DAILY = ['Parts Discovery Program', 'Number Plate Search'];

const DAY_MS = 24 * 60 * 60 * 1000;
const toUtcDay = (time: number) => Math.floor(time / DAY_MS);

/**
 * The date of an entry, in the phone's time zone. Only points that were spent on an earlier day have a date
 * in UTC: the shop adds them up by UTC days.
 */
export function describeEntryDate({ date, description, amount }: PointsHistoryEntry): string {
  const now = new Date();
  const time = date * 1000;
  const isSpending = amount <= 0;
  const isAddedUp = isSpending && toUtcDay(time) !== toUtcDay(now.getTime());
  const dateToFormat = new Date(isAddedUp ? time + now.getTimezoneOffset() * 60_000 : time);
  const hasTime = !isSpending || !DAILY.includes(description);
  return formatDate(dateToFormat, hasTime ? "DD MMM'YY HH:mm" : "DD MMM'YY");
}
