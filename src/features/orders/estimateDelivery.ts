import type { ActiveOrderItem } from '@/api/records/orders';

type Dispatch = Pick<ActiveOrderItem, 'createdat' | 'dispatch_days' | 'logistic_days'>;

/** The day on which an ordered part should arrive. Undefined if the item has no valid date. */
export function estimateDelivery(item: Dispatch): Date | undefined {
  const { createdat, dispatch_days, logistic_days } = item;
  const seconds = Number(createdat);
  // `createdat` is a Unix time, as a number or a string, or an ISO date.
  const day = new Date(seconds ? seconds * 1000 : createdat);
  day.setDate(day.getDate() + dispatch_days + logistic_days);
  return Number.isNaN(day.getTime()) ? undefined : day;
}
