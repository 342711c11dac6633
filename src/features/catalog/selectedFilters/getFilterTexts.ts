/*
 * Turns the ids and prices of a catalogue query into readable texts, one for each kind of filter.
 * `getFilterTexts` looks the ids up in the facets of the current result and, for cars and brands,
 * falls back to lists loaded elsewhere. An id that no source knows yields no name, never the bare
 * id. The functions are pure, so the texts change only with the query or the sources passed in.
 */
import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import type { BrandInfo } from '@/api/records/parts';
import type { ModificationInfo, NamedRecord } from '@/api/records/vehicles';
import { formatMoney } from '@/ui/formatMoney';

/** The kinds of filters, in the order in which they are shown. */
export const FILTER_KINDS = ['vehicle', 'category', 'origin', 'brand', 'class', 'price'] as const;

export type FilterKind = (typeof FILTER_KINDS)[number];

/** The ids of the origins. */
export enum Origin {
  /**
   * This id is falsy: compare it with `===` and don't test it for truth.
   */
  AFTERMARKET = 0,
  OEM = 1,
}

/** The sources of the names. The facets contain only values that have parts: the others fill the gaps. */
export interface FilterNames {
  aggregation: Aggregation | null;
  car: ModificationInfo | null;
  carMakers: NamedRecord[];
  modelLines: NamedRecord[];
  brands: NamedRecord[];
  brandInfo: BrandInfo | null;
}

const MOST_NAMES = 3;

/** "A, B, C (+2)" */
function composeArrayValuesString(names: string[]): string {
  // Zero or negative for up to three names, which then get no suffix. Five names give 5 - 3 = 2,
  // hence "(+2)".
  const hidden = names.length - MOST_NAMES;
  const shown = names.slice(0, MOST_NAMES).join(', ');
  return hidden > 0 ? `${shown} (+${hidden})` : shown;
}

const nameOf = (list: NamedRecord[] | null | undefined, id: number | undefined) =>
  list?.find((entry) => entry.id === id)?.name;

/**
 * The names follow the order of `ids`, not of the list. Ids without a name are skipped before
 * counting, so they don't add to "(+n)"; if none is found, the result is an empty string.
 */
const namesOf = (list: NamedRecord[] | null | undefined, ids: number[] = []) =>
  composeArrayValuesString(ids.flatMap((id) => nameOf(list, id) ?? []));

const join = (...parts: (string | number | undefined)[]) => parts.filter(Boolean).join(' ');

/** The texts of the current filters. A kind without a filter has none. */
export function getFilterTexts(
  query: SearchParameters,
  names: FilterNames,
): Partial<Record<FilterKind, string>> {
  const { aggregation } = names;
  // `origin` and `class` may be an empty string instead of undefined, so test a text for truth
  // before showing it.
  return {
    vehicle: getVehicleText(query, names),
    category: nameOf(aggregation?.category, query['filter[category]']),
    origin: aggregation?.origin?.length
      ? composeArrayValuesString(
          (query['filter[oem]'] ?? []).map((id) =>
            id === Origin.AFTERMARKET ? 'Aftermarket' : 'OEM',
          ),
        )
      : undefined,
    brand: getBrandText(query, names),
    class: namesOf(aggregation?.family, query['filter[family]']),
    price: getPriceText(query, aggregation?.price),
  };
}

function getVehicleText(
  query: SearchParameters,
  { aggregation, car, carMakers, modelLines }: FilterNames,
): string | undefined {
  const maker = nameOf(carMakers, query['filter[carMaker]']);
  const lineId = query['filter[modelLine]'];
  const modificationId = query['filter[modification]'];
  // The loaded car wins only while the query still asks for it; a car with another id is ignored.
  if (car && car.id === modificationId) {
    return join(car.parent.car_maker.name, car.parent.model_line.name, car.name);
  }
  if (lineId) {
    const line = aggregation?.model_line?.find(({ id }) => id === lineId);
    return line
      ? join(line.parent?.car_maker.name, line.name, query['filter[year]'])
      : join(maker, nameOf(modelLines, lineId), query['filter[year]']);
  }
  if (query['filter[carMaker]']) return maker;
  const modification = aggregation?.modification?.find(({ id }) => id === modificationId);
  if (!modification) return undefined;
  const { parent, modification_name, name } = modification;
  // Without a separate modification name, the part before the first slash is used: "1.2/Petrol/BS
  // VI" becomes "1.2".
  return join(
    parent.car_maker.name,
    parent.model_line.name,
    modification_name ?? name.split('/')[0],
  );
}

function getBrandText(
  { 'filter[brand]': ids = [] }: SearchParameters,
  { aggregation, brands, brandInfo }: FilterNames,
): string | undefined {
  // `||` is needed rather than `??`, because a list without a match gives an empty string.
  const fromLists = namesOf(aggregation?.brand, ids) || namesOf(brands, ids);
  if (fromLists) return fromLists;
  return brandInfo && brandInfo.id === ids[0] ? brandInfo.name : undefined;
}

/** The price range, limited to the prices of the parts. A link may set only one end of it. */
function getPriceText(query: SearchParameters, range: Aggregation['price']): string | undefined {
  const from = query['filter[price][from]'];
  const to = query['filter[price][to]'];
  if (!from && !to) return undefined;
  // With parts from 300 to 800, a query from 100 to 900 becomes 300 and 800. An upper end that
  // neither side sets stays infinite and is filtered out below.
  const ends = [
    Math.max(from || 0, range?.min ?? 0),
    Math.min(to || Infinity, range?.max ?? Infinity),
  ];
  return ends
    .filter(Number.isFinite)
    .map((rupees) => formatMoney(rupees, { skipCoins: true, default: '0' }))
    .join('-');
}
