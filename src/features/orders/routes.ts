import type { Screens } from '@/navigation/routes';

/** Days, as the date fields write them; empty for no bound. */
type Period = { dateFrom: string; dateTo: string };

export type OrdersRoutes = {
  Orders: { tab?: 'processing' | 'delivered' | 'returned' | 'cancelled' } | undefined;
  OrderInfo: {
    orderId: number | string;
    /** The shipment's box to show. */
    boxNumber?: string;
  };
  DocumentsPage: Partial<Period> | undefined;
  DocumentsFilters: Period;
};

export const ordersScreens = {} satisfies Partial<Screens<keyof OrdersRoutes>>;
