import type { DeliveryOption } from '@/api/records/checkout';

const startOfDay = (now: Date, daysLater: number) =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysLater);

function getOrdinalDay(day: number): string {
  const isTeen = day > 3 && day < 21;
  const ending = isTeen ? undefined : ['st', 'nd', 'rd'][(day % 10) - 1];
  return `${day}${ending ?? 'th'}`;
}

const name = (date: Date, part: 'weekday' | 'month') =>
  date.toLocaleDateString('en-US', { [part]: 'long' });

/** When a package should arrive. Express and self-pickup packages have a time of day as well. */
export function getDeliveryEtaString({ type, eta }: DeliveryOption, now = new Date()): string {
  const date = new Date(eta * 1000);
  const isStandard = type === 'standard';
  const hours = String(date.getHours()).padStart(2, '0');
  const minutes = String(date.getMinutes()).padStart(2, '0');
  const time = isStandard ? '' : `, by ${hours}:${minutes}${date.getHours() < 12 ? 'am' : 'pm'}`;
  const isWithin = (days: number) =>
    date >= startOfDay(now, days) && date < startOfDay(now, days + 1);
  if (isWithin(0)) return `Today${time}`;

  // A week ends on Sunday. On a Sunday, the coming week counts as this one.
  const isThisWeek = date < startOfDay(now, 8 - now.getDay());
  const day = isWithin(1)
    ? 'Tomorrow'
    : isThisWeek
      ? name(date, 'weekday')
      : `${name(date, 'month')} ${getOrdinalDay(date.getDate())}`;
  return `${isStandard ? 'by ' : ''}${day}${time}`;
}
