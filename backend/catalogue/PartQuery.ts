/*
 * Turns the query parameters of a catalogue request into typed filters and a page. `readPartQuery`
 * gathers the filters and leaves undefined what is missing, while `readPage` and `pageOf` cut one
 * page out of a finished list. Nothing here throws on odd input: a single number that can't be
 * read counts as absent.
 */
import type { CatalogueSort, PageType } from '../../src/api/records/catalogue';

/** The chosen car, or only its maker, model line or year. */
export interface CarQuery {
  maker?: number;
  line?: number;
  year?: number;
  modification?: number;
}

/** What a customer looks for. An absent field restricts nothing. */
export interface PartQuery {
  text?: string;
  ids?: number[];
  category?: number;
  brands?: number[];
  classes?: number[];
  /** 0 is aftermarket, 1 is OEM. */
  origins?: number[];
  isFulfilledByTarvel?: true;
  isDeliveryFree?: true;
  isDamaged?: true;
  isBestOffer?: true;
  /** Whole rupees. */
  price?: { from: number; to: number };
  car?: CarQuery;
  sort: CatalogueSort;
  pageType?: PageType;
}

export interface Page {
  /** From 1. */
  number: number;
  size: number;
}

type Query = Record<string, string>;

/**
 * A missing key gives NaN and an empty text gives 0, and `||` turns both into undefined. So a
 * plain "0" also counts as not given.
 */
const numberIn = (query: Query, key: string) => Number(query[key]) || undefined;

/**
 * Unlike `numberIn`, this keeps zeros, which `origins` needs: "0,1" becomes [0, 1], aftermarket
 * and OEM.
 */
function numbersIn(query: Query, key: string): number[] | undefined {
  const text = query[key];
  return text ? text.split(',').map(Number) : undefined;
}

const isSort = (text?: string): text is CatalogueSort =>
  text === 'new' || text === 'price' || text === '-price';

export function readCarQuery(query: Query): CarQuery | undefined {
  const car = {
    maker: numberIn(query, 'filter[carMaker]'),
    line: numberIn(query, 'filter[modelLine]'),
    year: numberIn(query, 'filter[year]'),
    modification: numberIn(query, 'filter[modification]'),
  };
  return Object.values(car).some(Boolean) ? car : undefined;
}

/**
 * One bound is enough. With only `from` at 500 the range is 500 to Infinity, and with only `to` at
 * 900 it is 0 to 900.
 */
function readPrice(query: Query): PartQuery['price'] {
  const from = numberIn(query, 'filter[price][from]');
  const to = numberIn(query, 'filter[price][to]');
  return from || to ? { from: from ?? 0, to: to ?? Infinity } : undefined;
}

export function readPartQuery(query: Query): PartQuery {
  const { sort, pageType } = query;
  return {
    text: query.searchQuery?.trim() || undefined,
    ids: numbersIn(query, 'filter[id]'),
    category: numberIn(query, 'filter[category]'),
    brands: numbersIn(query, 'filter[brand]'),
    classes: numbersIn(query, 'filter[family]'),
    origins: numbersIn(query, 'filter[oem]'),
    isFulfilledByTarvel: query['filter[fulfilledByTarvel]'] === '1' || undefined,
    isDeliveryFree: query['filter[freeDelivery]'] === '1' || undefined,
    isDamaged: query['filter[damaged]'] === 'true' || undefined,
    isBestOffer: query['filter[bestOffer]'] === 'true' || undefined,
    price: readPrice(query),
    car: readCarQuery(query),
    sort: isSort(sort) ? sort : 'new',
    pageType: pageType === 'brand' || pageType === 'category' ? pageType : undefined,
  };
}

export const readPage = (query: Query): Page => ({
  number: numberIn(query, 'page[offset]') ?? 1,
  size: numberIn(query, 'page[limit]') ?? 25,
});

/**
 * Page 2 of size 25 takes the indexes 25 to 49. The last page may be shorter, and a page past the
 * end is empty.
 */
export const pageOf = <T>(list: T[], { number, size }: Page) =>
  list.slice((number - 1) * size, number * size);
