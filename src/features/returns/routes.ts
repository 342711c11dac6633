import type { Screens } from '@/navigation/routes';

export type ReturnsRoutes = {
  MyReturns: undefined;
  PreparedReturns: undefined;
};

export const returnsScreens = {
  MyReturns: async () => (await import('./MyReturnsPage')).MyReturnsPage,
  PreparedReturns: async () => (await import('./PreparedReturnsPage')).PreparedReturnsPage,
} satisfies Partial<Screens<keyof ReturnsRoutes>>;
