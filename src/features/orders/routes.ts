/*
 * Declares the parameters of the order screens and how each screen is loaded. The loaders import a
 * page only when called, so its module isn't evaluated before then.
 */
import type { Screens } from '@/navigation/routes';

/** Days such as "2026-03-05"; empty for no bound. */
type Period = { dateFrom: string; dateTo: string };

export type OrdersRoutes = {
  Orders: { tab?: 'processing' | 'delivered' | 'returned' | 'cancelled' } | undefined;
  OrderInfo: {
    orderId: number | string;
    /** The shipment's box to show. */
    boxNumber?: string;
  };
  /**
   * The page can open with one date or none; the filters need both.
   */
  DocumentsPage: Partial<Period> | undefined;
  DocumentsFilters: Period;
};

/**
 * `satisfies` rejects names that aren't in `OrdersRoutes`, but because of `Partial` it doesn't
 * report a screen that has no loader.
 */
export const ordersScreens = {
  Orders: async () => (await import('./OrdersPage')).OrdersPage,
  OrderInfo: async () => (await import('./OrdersPageInfo')).OrdersPageInfo,
  DocumentsPage: async () => (await import('./DocumentsPage')).DocumentsPage,
  DocumentsFilters: async () => (await import('./DocumentsFilters')).DocumentsFilters,
} satisfies Partial<Screens<keyof OrdersRoutes>>;
