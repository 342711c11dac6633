import type { Screens } from '@/navigation/routes';

export type SearchRoutes = {
  Home: { scrollToCategories?: boolean } | undefined;
};

export const searchScreens = {} satisfies Partial<Screens<keyof SearchRoutes>>;
