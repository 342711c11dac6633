const MONTHS = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * Formats a time in the phone's time zone. The pattern may hold "DD", "MM", "MMM", "YYYY", "YY",
 * "HH" or, without a leading zero, "H", and "mm".
 */
export function formatDate(date: Date, pattern: string): string {
  const year = String(date.getFullYear());
  const pieces: Record<string, string | undefined> = {
    DD: twoDigits(date.getDate()),
    MM: twoDigits(date.getMonth() + 1),
    MMM: MONTHS[date.getMonth()],
    YYYY: year,
    YY: year.slice(-2),
    HH: twoDigits(date.getHours()),
    H: String(date.getHours()),
    mm: twoDigits(date.getMinutes()),
  };
  return pattern.replace(/DD|MMM|MM|YYYY|YY|HH|H|mm/g, (piece) => pieces[piece] ?? piece);
}
