import type { Modification, ModelLine, NamedRecord, YearEntry } from './vehicles';

export type PageType = 'brand' | 'category';
export type CatalogueSort = 'new' | 'price' | '-price';

/** The catalogue's query under the site's own keys. A key without a value is absent. */
export interface SearchParameters {
  searchQuery?: string;
  'filter[category]'?: number;
  'filter[brand]'?: number[];
  'filter[family]'?: number[];
  /** 0 is aftermarket, 1 is OEM. */
  'filter[oem]'?: number[];
  'filter[fulfilledByTarvel]'?: 0 | 1;
  'filter[freeDelivery]'?: 0 | 1;
  'filter[damaged]'?: 'true';
  'filter[bestOffer]'?: 'true';
  /** In whole rupees, unlike the prices of parts. */
  'filter[price][from]'?: number;
  'filter[price][to]'?: number;
  'filter[carMaker]'?: number;
  'filter[modelLine]'?: number;
  'filter[year]'?: number;
  'filter[modification]'?: number;
  'filter[compatibility]'?: number[];
  sort?: CatalogueSort;
  /** The page's number, from 1. */
  'page[offset]'?: number;
  'page[limit]'?: number;
  pageType?: PageType;
  type?: FacetName[];
}

export type FacetName =
  | 'category'
  | 'brand'
  | 'family'
  | 'origin'
  | 'price'
  | 'carMaker'
  | 'modelLine'
  | 'modification'
  | 'fulfilledByTarvel'
  | 'freeDelivery';

export interface FacetCategory extends NamedRecord {
  parent_id: number | null;
  /** The ids from the top category down to this one, joined by ".". */
  path: string;
  slug: string;
  sort: number;
  image: string;
  image_svg: string;
}

export interface FacetEntry extends NamedRecord {
  quantity: number;
}

/** Facets: the filters that can still narrow the current query. Only requested lists are there. */
export interface Aggregation {
  category?: FacetCategory[] | null;
  brand?: FacetEntry[] | null;
  family?: FacetEntry[] | null;
  origin?: FacetEntry[] | null;
  /** Whole rupees. */
  price?: { min: number; max: number };
  car_maker?: NamedRecord[];
  model_line?: ModelLine[];
  modification?: Modification[];
  year?: YearEntry[];
  fulfilled_by_tarvel?: number | boolean;
  free_delivery?: number | boolean;
}
