import type { OrderItem, SalesItem, SalesItemState } from '@/api/records/orders';

/** The states of ordered units, in the order in which they are shown. */
export const SALES_TAB_MAP: readonly SalesItemState[] = [
  'new',
  'in_work',
  'packed',
  'preparing_to_dispatch',
  'dispatched',
  'delivered',
  'ready_for_pickup',
  'cancelled',
  'cancel_requested',
  'looking_for_supplier',
  'in_return',
  'returned',
  'delivery_rejected',
];

/** The backend may have states that the app doesn't know. */
export const isKnownState = (key: string): key is SalesItemState =>
  SALES_TAB_MAP.some((state) => state === key);

/** The units of an ordered part that share a state. */
export interface SalesItemsGroup {
  key: string;
  name: string;
  items: SalesItem[];
}

const toWords = (key: string) => key.replaceAll('_', ' ');

const placeOf = ({ key }: SalesItemsGroup) => SALES_TAB_MAP.findIndex((state) => state === key);

/** Unknown states come first. */
export const groupSalesItems = ({ item_details }: OrderItem): SalesItemsGroup[] =>
  Object.entries(item_details ?? {})
    .flatMap(([key, items]) => (items?.length ? { key, name: toWords(key), items } : []))
    .sort((a, b) => placeOf(a) - placeOf(b));

export const getSalesItems = (item: OrderItem): SalesItem[] =>
  groupSalesItems(item).flatMap(({ items }) => items);

export const countUnits = (groups: SalesItemsGroup[]) =>
  groups.flatMap(({ items }) => items).reduce((count, { qty }) => count + qty, 0);

const LONGEST_LINE = 10;

/** A state's name on its tab: a long one takes two lines. */
export function getName(key: string): string {
  const words = toWords(key).split(' ');
  if (key.length <= LONGEST_LINE || words.length < 2) return words.join(' ');
  const second = words.length === 2 ? 1 : 2;
  return `${words.slice(0, second).join(' ')}\n${words.slice(second).join(' ')}`;
}
