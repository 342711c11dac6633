import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { Screens } from '@/navigation/routes';

export type CatalogRoutes = {
  Catalog:
    | {
        pageType?: PageType;
        /** The brand of the part that the smart search has found. */
        answerPartBrandId?: number | string;
        searchParams?: SearchParameters;
      }
    | undefined;
  CatalogCategories:
    | { searchParams?: SearchParameters; pageType?: PageType; checkLevelCategory?: boolean }
    | undefined;
  CatalogFilters:
    | {
        pageType?: PageType;
        /** The filter shown first. */
        tab?: 'vehicle' | 'category' | 'origin' | 'brand' | 'class' | 'price';
        /** Don't request the facets: the caller has just done so, or the list is empty. */
        skipAggregation?: boolean;
        answerPartBrandId?: number | string;
        /** The filters for the customer's car, if there are no parts for it and others are listed. */
        ownCar?: SearchParameters;
      }
    | undefined;
};

export const catalogScreens = {
  Catalog: async () => (await import('./CatalogPage')).CatalogPage,
  CatalogCategories: async () => (await import('./CatalogPageCategories')).CatalogPageCategories,
  CatalogFilters: async () => (await import('./CatalogFilters')).CatalogFilters,
} satisfies Partial<Screens<keyof CatalogRoutes>>;
