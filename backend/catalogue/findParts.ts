/*
 * Searches the catalogue for the parts that meet every filter of a query. Each filter that is set
 * becomes a condition with a test and, where an index exists, a shorter list to search. The search
 * goes through the shortest such list and applies all tests to it. The small predicates at the end
 * are shared with other modules, so that filters, counts and records agree.
 */
import type { Part } from '../seeds/parts';
import { findCars } from './cars';
import type { Catalogue } from './Catalogue';
import type { CarQuery, PartQuery } from './PartQuery';
import { createTextTest } from './searchText';

export type Filter = Exclude<keyof PartQuery, 'ids' | 'sort' | 'pageType'>;

interface Condition {
  test: (part: Part) => boolean;
  /** An index list that contains all parts that pass the test: searching it is faster. */
  among?: Part[];
}

const PAISE = 100;

/** The parts that match a query, the best match first. The filter `without` is ignored. */
export function findParts(catalogue: Catalogue, query: PartQuery, without?: Filter): Part[] {
  const conditions = conditionsOf(catalogue, query, without);
  // The result keeps the order of the chosen list, so the index lists must be ranked in the same
  // way as catalogue.ranked. Without any condition the whole ranked list is returned.
  const among = conditions.reduce(
    (shortest, { among: list }) => (list && list.length < shortest.length ? list : shortest),
    catalogue.ranked,
  );
  return among.filter((part) => conditions.every(({ test }) => test(part)));
}

function conditionsOf(catalogue: Catalogue, query: PartQuery, without?: Filter): Condition[] {
  const conditions: Condition[] = [];
  const add = <F extends Filter>(
    filter: F,
    create: (value: NonNullable<PartQuery[F]>) => Condition,
  ) => {
    const value = query[filter];
    // Only null and undefined mean that a filter isn't set. An empty list of brands still adds a
    // condition, and no part passes it.
    if (value != null && filter !== without) conditions.push(create(value));
  };

  add('text', (text) => ({ test: createTextTest(catalogue, text) }));
  add('category', (id) => ({
    among: catalogue.byCategory.get(id) ?? [],
    test: (part) => part.category.trail.some((category) => category.id === id),
  }));
  // An index list covers a single brand, so with several brands it would miss parts.
  add('brands', (ids) => ({
    among: ids.length === 1 ? catalogue.byBrand.get(ids[0] ?? 0) : undefined,
    test: (part) => ids.includes(part.brand.id),
  }));
  add('classes', (ids) => ({ test: (part) => ids.includes(part.category.id) }));
  add('origins', (ids) => ({ test: (part) => ids.includes(originOf(part)) }));
  add('price', ({ from, to }) => ({
    test: ({ price }) => price >= from * PAISE && price <= to * PAISE,
  }));
  add('car', (car) => carCondition(catalogue, car));
  add('isFulfilledByTarvel', () => ({ test: isFulfilledByTarvel }));
  add('isDeliveryFree', () => ({ test: isDeliveryFree }));
  add('isDamaged', () => ({ test: (part) => part.isDamaged }));
  add('isBestOffer', () => ({ test: (part) => part.isBestOffer }));
  return conditions;
}

function carCondition(catalogue: Catalogue, query: CarQuery): Condition {
  const cars = findCars(catalogue.vehicles, query);
  const models = new Set(cars.map(({ model }) => model));
  const makers = new Set(cars.map(({ model }) => model.line.maker.id));
  // With cars of one maker, that maker's list is enough, provided that it also holds the parts
  // that fit every car, as the test accepts them. If no car matches the query, only those parts
  // pass.
  const [maker] = makers;
  return {
    among: makers.size === 1 && maker ? catalogue.byMaker.get(maker) : undefined,
    test: (part) => part.category.fitsEveryCar || part.models.some((model) => models.has(model)),
  };
}

export const originOf = ({ brand }: Part) => (brand.oem ? 1 : 0);

/**
 * The price 0 means that there is no offer, so neither this nor free delivery can apply.
 */
export const isFulfilledByTarvel = (part: Part) =>
  part.price > 0 && part.seller.isFulfilledByTarvel;

export const isDeliveryFree = (part: Part) => part.price > 0 && part.deliveryPrice === 0;
