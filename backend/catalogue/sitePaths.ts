/*
 * Builds the addresses of the web site's pages that match a query in the app. The path names the
 * kind of page, the category or brand and the car; the remaining filters follow as parameters. Ids
 * in the query are first looked up in the catalogue to get their slugs, and an id that isn't found
 * adds no segment.
 */
import type { SluggedRecord } from '../../src/api/records/vehicles';
import type { Car } from '../seeds/vehicles';
import { findCars } from './cars';
import type { Catalogue } from './Catalogue';
import type { CarQuery, PartQuery } from './PartQuery';

type Segment = string | undefined;

/**
 * Missing segments vanish without leaving a double slash: catalog, 12-brakes and undefined give
 * /catalog/12-brakes/.
 */
const toPath = (segments: Segment[]) => `/${segments.filter(Boolean).join('/')}/`;

const idFirst = ({ id, slug }: SluggedRecord) => `${id}-${slug}`;

const idLast = ({ id, slug }: SluggedRecord) => `${slug}-${id}`;

const modificationSegment = ({ model: { line }, modification }: Car) =>
  `${modification.id}-${line.maker.slug}_${line.slug}-${modification.slug}`;

/** The path of a category's parts, for a car if one is known. */
export const categoryPath = (category: SluggedRecord, car?: Car) =>
  toPath(['catalog', idFirst(category), car && modificationSegment(car)]);

/** The path of the web site's page with the same list of parts. */
export function listPath(catalogue: Catalogue, query: PartQuery): string {
  const parameters = new URLSearchParams(siteParametersOf(query));
  const path = toPath(segmentsOf(catalogue, query));
  return parameters.size > 0 ? `${path}?${parameters}` : path;
}

function segmentsOf(catalogue: Catalogue, query: PartQuery): Segment[] {
  const { categories, brands, vehicles } = catalogue;
  const category = categories.find(({ id }) => id === query.category);
  const brand = brands.all.find(({ id }) => id === query.brands?.[0]);
  // The first matching car stands for all of them. Its segment must therefore name only what the
  // query fixes, which is why the query is passed along with the car.
  const [car] = query.car ? findCars(vehicles, query.car) : [];
  const inCategory = [category && idFirst(category), car && carSegment(car, query.car ?? {})];

  // The order decides which page wins: text comes before damaged parts, best offers and brands.
  // The text is encoded because a slash in it would otherwise start a new segment.
  if (query.text) return ['search', encodeURIComponent(query.text)];
  if (query.isDamaged) return ['damaged_parts', ...inCategory];
  if (query.isBestOffer) return ['best_offers', ...inCategory];
  // With a category, the brand gets into the path only on a brand page. Otherwise it appears just
  // as a parameter.
  if (brand && (query.pageType === 'brand' || !category)) {
    return ['brands', idFirst(brand), ...inCategory];
  }
  if (category || !car) return ['catalog', ...inCategory];
  return ['vehicles', ...vehicleSegments(car, query.car ?? {})];
}

function carSegment(car: Car, { line: lineId, modification }: CarQuery): string {
  const { line } = car.model;
  if (modification) return modificationSegment(car);
  // The m marks a maker or a model line. A modification's segment begins with its id instead.
  return lineId ? `m${line.id}-${line.maker.slug}-${line.slug}` : `m${idFirst(line.maker)}`;
}

function vehicleSegments(car: Car, { line: lineId, modification }: CarQuery): Segment[] {
  const { line } = car.model;
  return [
    idLast(line.maker),
    lineId || modification ? idLast(line) : undefined,
    modification ? idLast(car.modification) : undefined,
  ];
}

function siteParametersOf(query: PartQuery): [string, string][] {
  const { price } = query;
  const parameters: [string, string | number | undefined][] = [
    ['filter[brand]', query.brands?.join()],
    ['filter[family]', query.classes?.join()],
    ['filter[oem]', query.origins?.join()],
    ['filter[fulfilledByTarvel]', query.isFulfilledByTarvel && 1],
    ['filter[freeDelivery]', query.isDeliveryFree && 1],
    ['filter[priceRange]', price && `${price.from}-${Number.isFinite(price.to) ? price.to : ''}`],
    ['price-order', query.sort === 'new' ? undefined : query.sort],
    ['year', query.car?.year],
  ];
  // Parameters without a value are dropped. A price range without an upper limit stays open, as in
  // 500-.
  return parameters.flatMap(([key, value]) => (value === undefined ? [] : [[key, String(value)]]));
}
