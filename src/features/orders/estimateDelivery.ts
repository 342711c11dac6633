import type { ActiveOrderItem } from '@/api/records/orders';

type Dispatch = Pick<ActiveOrderItem, 'createdat' | 'dispatch_days' | 'logistic_days'>;

/** The day on which an ordered part should arrive, unless the backend leaves it open. */
export function estimateDelivery(item: Dispatch): Date | undefined {
  const { createdat, dispatch_days, logistic_days } = item;
  const seconds = Number(createdat);
  // The backend writes the time as it does elsewhere, or as a text.
  const day = new Date(seconds ? seconds * 1000 : createdat);
  day.setDate(day.getDate() + dispatch_days + logistic_days);
  return Number.isNaN(day.getTime()) ? undefined : day;
}
