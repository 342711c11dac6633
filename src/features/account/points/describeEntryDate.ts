import type { PointsHistoryEntry } from '@/api/records/points';
import { formatDate } from '@/ui/formatDate';

/** Rows of these stand for a whole day. */
const DAILY = ['Parts Discovery Program', 'Number Plate Search'];

const DAY_MS = 24 * 60 * 60 * 1000;
const toUtcDay = (time: number) => Math.floor(time / DAY_MS);

/**
 * When the points have changed, as the phone's clock has it. What was spent on an earlier day was
 * added up by the backend, whose days are those of UTC.
 */
export function describeEntryDate({ date, description, amount }: PointsHistoryEntry): string {
  const now = new Date();
  const time = date * 1000;
  const isSpending = amount <= 0;
  const isAddedUp = isSpending && toUtcDay(time) !== toUtcDay(now.getTime());
  const shown = new Date(isAddedUp ? time + now.getTimezoneOffset() * 60_000 : time);
  const hasTime = !isSpending || !DAILY.includes(description);
  return formatDate(shown, hasTime ? "DD MMM'YY HH:mm" : "DD MMM'YY");
}
