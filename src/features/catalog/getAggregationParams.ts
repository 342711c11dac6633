import { hasValue } from '@/api/catalog/hasValue';
import type { FacetName, PageType, SearchParameters } from '@/api/records/catalogue';
import { AGGREGATION_PAGE_TYPE, AGGREGATION_TYPE_GROUPS } from '@/store/catalogConstants';

interface FacetOptions {
  /** The query that the facets are for. */
  searchParams: SearchParameters;
  /** Filters that are chosen but not stored yet. They override those of the query. */
  selectedParams?: SearchParameters;
  pageType?: PageType;
  /** Request only the facets that a refinement changes. */
  optimizeForCatalog?: boolean;
  /** Request all facets, for a new query. Wins over `optimizeForCatalog`. */
  refresh?: boolean;
  /** The query has an exact car (a modification), not only a maker or a model line. */
  isModificationLink?: boolean;
  /** The chosen category has subcategories. */
  selectCategoryNotLast?: boolean;
}

type QueryKind = 'search' | PageType;

const COPIED_KEYS = [
  'filter[fulfilledByTarvel]',
  'filter[freeDelivery]',
  'filter[bestOffer]',
  'filter[damaged]',
  'filter[price][from]',
  'filter[price][to]',
  'filter[carMaker]',
  'filter[modelLine]',
  'filter[year]',
  'filter[modification]',
  'filter[category]',
  'searchQuery',
] satisfies (keyof SearchParameters)[];

/** Facets that are useful only for the parts of a leaf category. */
const LAST_CATEGORY_FACETS: FacetName[] = [
  'brand',
  'family',
  'origin',
  'price',
  'fulfilledByTarvel',
  'freeDelivery',
];

/** The parameters of a facet request: the filters, and in `type` the facets that are needed. */
export function getAggregationParams(options: FacetOptions) {
  const { searchParams, selectedParams } = options;
  const { BRAND, CATEGORY } = AGGREGATION_PAGE_TYPE;
  const params: SearchParameters = {
    ...Object.fromEntries(COPIED_KEYS.map((key) => [key, searchParams[key]])),
    'filter[brand]': searchParams['filter[brand]'] ?? [],
    'filter[family]': searchParams['filter[family]'] ?? [],
    'filter[oem]': searchParams['filter[oem]'] ?? [],
    ...selectedParams,
  };
  const kind = getKind(params, options);
  const type = getFacets(kind, params, options);
  return { ...params, pageType: kind === BRAND ? BRAND : CATEGORY, type };
}

const isBargainHunt = (params: SearchParameters) =>
  params['filter[damaged]'] === 'true' || params['filter[bestOffer]'] === 'true';

function getKind(params: SearchParameters, { searchParams, pageType }: FacetOptions): QueryKind {
  const { BRAND, CATEGORY } = AGGREGATION_PAGE_TYPE;
  if (searchParams.searchQuery) return 'search';
  if (pageType === BRAND) return BRAND;
  const isOfBrand = hasValue(searchParams['filter[brand]']) && !searchParams['filter[category]'];
  return isOfBrand && !isBargainHunt(params) ? BRAND : CATEGORY;
}

function getFacets(kind: QueryKind, params: SearchParameters, options: FacetOptions): FacetName[] {
  const facets = [...getFacetsOfKind(kind, options), ...getChosenFacets(params)];
  if (kind === 'search') return facets;
  const unique = [...new Set(facets)];
  if (kind === 'brand' || !options.selectCategoryNotLast) return unique;
  return unique.filter((facet) => !LAST_CATEGORY_FACETS.includes(facet));
}

function getFacetsOfKind(kind: QueryKind, options: FacetOptions): FacetName[] {
  const { catalog, brandOptimized, [kind]: all } = AGGREGATION_TYPE_GROUPS;
  if (options.refresh) return [...catalog, ...all];
  if (!options.optimizeForCatalog) return all;
  if (kind !== 'brand') return catalog;
  return options.isModificationLink ? all : brandOptimized;
}

/** The facets of what is chosen, so that each choice can be shown by its name. */
function getChosenFacets(params: SearchParameters): FacetName[] {
  const isChosen = (...keys: (keyof SearchParameters)[]) =>
    keys.some((key) => hasValue(params[key]));
  const chosen: [boolean, ...FacetName[]][] = [
    [isChosen('filter[family]'), 'family'],
    [isChosen('filter[oem]'), 'origin'],
    [isChosen('filter[brand]') || isBargainHunt(params), 'brand'],
    [isChosen('filter[price][from]', 'filter[price][to]'), 'price'],
    [isChosen('filter[carMaker]', 'filter[modelLine]'), 'carMaker', 'modelLine'],
    [isChosen('filter[modelLine]', 'filter[modification]'), 'modification'],
  ];
  return chosen.flatMap(([isNeeded, ...facets]) => (isNeeded ? facets : []));
}
