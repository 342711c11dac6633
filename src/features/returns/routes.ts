import type { Screens } from '@/navigation/routes';

export type ReturnsRoutes = {
  MyReturns: undefined;
  PreparedReturns: undefined;
};

export const returnsScreens = {} satisfies Partial<Screens<keyof ReturnsRoutes>>;
