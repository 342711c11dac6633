import type { OrdersTabKey } from '@/api/records/orders';

/** The tabs of the orders list. It opens on the first. */
export const ORDERS_TABS = [
  { label: 'In-Progress', key: 'processing' },
  { label: 'Delivered', key: 'delivered' },
  { label: 'Returned', key: 'returned' },
  { label: 'Cancelled', key: 'cancelled' },
] as const satisfies { label: string; key: OrdersTabKey }[];

/** The tabs of an order's page. */
export const OrderTabs = {
  ITEMS: 'Items',
  PAYMENTS: 'Payments',
  SHIPMENTS: 'Shipments',
  RETURNS: 'Returns',
  DOCUMENTS: 'Documents',
} as const;

export type OrderTab = (typeof OrderTabs)[keyof typeof OrderTabs];

/** The delay before the orders are refetched after a payment: the shop needs a moment to register it. */
export const PAYMENT_DELAY_MS = 300;
