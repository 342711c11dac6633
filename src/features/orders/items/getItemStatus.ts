import type { OrderItem, SalesItem } from '@/api/records/orders';
import { colors } from '@/ui/colors';
import { STATUS_COLORS } from '../statusColors';
import { getSalesItems } from './salesStates';

const CANCEL_REQUESTED = 'Cancel requested';

const CANCELLED_STYLE = { color: '#ffffff', backgroundColor: '#fe9090' };

const countCancelRequests = (salesItems: SalesItem[]) =>
  salesItems
    .filter(({ state }) => state === CANCEL_REQUESTED)
    .reduce((count, { qty }) => count + qty, 0);

/**
 * The text and colours of an item's status. `requests` is the number of units whose cancellation was
 * requested, or 0 if the status says so already.
 */
export function getItemStatus(item: OrderItem) {
  const { qty, cancelled_qty, status } = item;
  const requests = countCancelRequests(getSalesItems(item));
  if (qty === cancelled_qty) return { text: 'Cancelled', style: CANCELLED_STYLE, requests: 0 };
  if (requests === qty) return { text: CANCEL_REQUESTED, style: CANCELLED_STYLE, requests: 0 };
  const style = { color: colors.PRIMARY, backgroundColor: STATUS_COLORS[status] };
  return { text: status, style, requests };
}
