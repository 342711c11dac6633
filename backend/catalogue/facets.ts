/*
 * Works out the choices that a customer has for narrowing a list of parts, with the number of
 * parts behind most of them. The search with all filters runs once, and a facet whose own filter
 * is set searches again without it. Each facet is a function that runs only if its name was
 * requested, and the partial replies are merged into one object.
 */
import type {
  Aggregation,
  FacetCategory,
  FacetEntry,
  FacetName,
} from '../../src/api/records/catalogue';
import type { NamedRecord } from '../../src/api/records/vehicles';
import type { Part } from '../seeds/parts';
import { CarFacets } from './carFacets';
import type { Catalogue } from './Catalogue';
import { toCategoryRecord } from './categoryRecord';
import { countBy } from './countBy';
import { findParts, isDeliveryFree, isFulfilledByTarvel, originOf, type Filter } from './findParts';
import type { PartQuery } from './PartQuery';

const FACET_NAMES: FacetName[] = [
  'category',
  'brand',
  'family',
  'origin',
  'price',
  'carMaker',
  'modelLine',
  'modification',
  'fulfilledByTarvel',
  'freeDelivery',
];

/** Reads a comma-separated list of facet names and skips unknown ones. */
export const readFacetNames = (text = '') => {
  // The result has the order of FACET_NAMES, whatever the order in the text, and a name given
  // twice appears once.
  const requested = text.split(',');
  return FACET_NAMES.filter((name) => requested.includes(name));
};

const PAISE = 100;
const ORIGINS = [
  { id: 0, name: 'Aftermarket' },
  { id: 1, name: 'OEM' },
];

/** The facets as the backend sends them: the app derives the years and the cars' names from them. */
type Facets = Omit<Aggregation, 'modification' | 'year'> & {
  modification?: ReturnType<CarFacets['modifications']>;
};

/**
 * The values by which a query can be narrowed. Each facet ignores its own filter, so that the
 * customer can choose another value beside the chosen one.
 */
export function createFacets(catalogue: Catalogue, query: PartQuery, names: FacetName[]): Facets {
  const all = findParts(catalogue, query);
  // If the filter isn't set, leaving it out would change nothing, so the first search is reused.
  const without = (filter: Filter) =>
    query[filter] === undefined ? all : findParts(catalogue, query, filter);
  let cars: CarFacets | undefined;
  // The three car facets share one CarFacets, created by whichever runs first. A request without
  // them doesn't pay for it.
  const carFacets = () => (cars ??= new CarFacets(catalogue, query.car ?? {}, without('car')));

  const facets: Record<FacetName, () => Facets> = {
    category: () => ({ category: categoriesOf(catalogue, without('category')) }),
    brand: () => ({ brand: count(without('brands'), ({ brand }) => brand) }),
    family: () => ({ family: count(without('classes'), ({ category }) => category) }),
    // The index from originOf, 0 or 1, must match the order and the ids of ORIGINS.
    origin: () => ({ origin: count(without('origins'), (part) => ORIGINS[originOf(part)]) }),
    price: () => ({ price: priceRangeOf(without('price')) }),
    carMaker: () => ({ car_maker: carFacets().makers() }),
    modelLine: () => ({ model_line: carFacets().lines() }),
    modification: () => ({ modification: carFacets().modifications() }),
    fulfilledByTarvel: () => ({
      fulfilled_by_tarvel: without('isFulfilledByTarvel').filter(isFulfilledByTarvel).length,
    }),
    freeDelivery: () => ({
      free_delivery: without('isDeliveryFree').filter(isDeliveryFree).length,
    }),
  };
  return names.reduce<Facets>((reply, name) => ({ ...reply, ...facets[name]() }), {});
}

function count(parts: Part[], valueOf: (part: Part) => NamedRecord | undefined): FacetEntry[] {
  // The map compares records by identity, so parts count together only if they share the same
  // brand, category or origin object.
  const counts = countBy(parts, (part) => [valueOf(part)]);
  return [...counts].flatMap(([value, quantity]) =>
    value ? [{ id: value.id, name: value.name, quantity }] : [],
  );
}

/** The categories that hold the parts, with those above them. */
function categoriesOf({ categories }: Catalogue, parts: Part[]): FacetCategory[] {
  // The set reduces the parts to their distinct categories before the trails are joined. Filtering
  // the catalogue's own list afterwards keeps its order.
  const holding = new Set(parts.map(({ category }) => category));
  const withParents = new Set([...holding].flatMap(({ trail }) => trail));
  return categories.filter((category) => withParents.has(category)).map(toCategoryRecord);
}

function priceRangeOf(parts: Part[]) {
  let min = Infinity;
  let max = 0;
  for (const { price } of parts) {
    if (price > 0) min = Math.min(min, price);
    max = Math.max(max, price);
  }
  // Rounds outwards, so that the price filter with these limits still includes the cheapest and
  // the dearest part: 12345 and 99999 paise give 123 and 1000. If no part has a price, max is 0
  // and so is min, instead of Infinity.
  return { min: max && Math.floor(min / PAISE), max: Math.ceil(max / PAISE) };
}
