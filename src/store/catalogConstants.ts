import type { FacetName, PageType } from '@/api/records/catalogue';

export const CATALOG_PAGE_LIMIT = 25;

/** Whether a catalogue page belongs to a brand or a category. This decides which facets it requests. */
export const AGGREGATION_PAGE_TYPE = {
  BRAND: 'brand',
  CATEGORY: 'category',
} as const satisfies Record<string, PageType>;

/** The facets that each kind of page asks for. */
export const AGGREGATION_TYPE_GROUPS = {
  search: ['brand', 'family', 'origin', 'price', 'carMaker'],
  category: ['category', 'brand', 'family', 'origin', 'price', 'carMaker'],
  brand: ['category', 'family', 'price', 'carMaker'],
  brandOptimized: ['brand', 'fulfilledByTarvel', 'freeDelivery'],
  catalog: ['category', 'fulfilledByTarvel', 'freeDelivery'],
} satisfies Record<string, FacetName[]>;
