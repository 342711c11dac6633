/*
 * Declares the parameters of the home route and imports its page only when the loader is called.
 */
import type { Screens } from '@/navigation/routes';

export type SearchRoutes = {
  Home: { scrollToCategories?: boolean } | undefined;
};

export const searchScreens = {
  Home: async () => (await import('./HomePage')).HomePage,
} satisfies Partial<Screens<keyof SearchRoutes>>;
