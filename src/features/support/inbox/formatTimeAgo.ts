const MINUTE = 60;

const UNITS: [name: string, seconds: number][] = [
  ['year', 365 * 24 * 60 * MINUTE],
  ['month', 30 * 24 * 60 * MINUTE],
  ['day', 24 * 60 * MINUTE],
  ['hour', 60 * MINUTE],
  ['minute', MINUTE],
];

/** How long ago something was, such as "3 hours". The time is in Unix seconds. */
export function formatTimeAgo(time: number, now = Date.now()): string {
  const age = now / 1000 - time;
  const unit = UNITS.find(([, seconds]) => age >= seconds);
  if (!unit) return 'a few seconds';
  const count = Math.floor(age / unit[1]);
  return `${count} ${unit[0]}${count === 1 ? '' : 's'}`;
}
