import type {
  LookwellFilter,
  LookwellOption,
  LookwellQuestion,
  LookwellResult,
} from '../../src/api/records/lookwell';
import type { Catalogue } from '../catalogue/Catalogue';
import { categoryPath } from '../catalogue/sitePaths';
import type { Category } from '../seeds/categories';
import type { Car } from '../seeds/vehicles';
import { CAR_FACT_NAMES, CAR_FACTS, type CarFact, type Facts } from './facts';
import { LABELS, nameCar } from './labels';
import { readTerm, type Reading } from './readTerm';

/** The search so far, as query parameters of a URL. "-1" and "all" remove what the term says. */
export type LookwellQuery = Record<string, string>;

export interface LookwellRequest {
  query: LookwellQuery;
  /** The service's own URL, without the scheme: it begins with "//". */
  address: string;
  /** The variant is asked for at once, without the questions that narrow it down. */
  isVariantNext?: boolean;
}

const NOTHING_READ: Reading = { facts: {}, candidates: [], isForPartSearch: false };

/** Interprets the search. Returns the next question, or the path of the page with the wanted parts. */
export function answerSearch(catalogue: Catalogue, request: LookwellRequest): LookwellResult {
  const { query } = request;
  const reading = query.term ? readTerm(catalogue, query.term) : NOTHING_READ;
  const wanted = mergeFacts(reading.facts, query);
  const isEmpty = !query.term && !Object.values(wanted).some(Boolean);
  if (isEmpty || (reading.isForPartSearch && !wanted.category)) return { query: {}, result: {} };

  const { facts, cars } = findCars(catalogue.vehicles.cars, wanted);
  const category = catalogue.categories.find(({ id }) => id === facts.category);
  const car = cars.length === 1 ? cars[0] : undefined;
  const question = category
    ? !car && !category.fitsEveryCar && askForCar(request, facts, cars)
    : askForCategory(request, reading.candidates, catalogue.categories);
  return {
    query: { term: query.term, ...facts, ...(car && identify(car)) },
    result: {
      question: question || {},
      filters: filtersOf(request, { facts, cars }, category),
      ...(category && !question && { answer: categoryPath(category, car) }),
      answerPartBrandId: facts.partBrand,
    },
  };
}

const isRemoval = (text: string) => text === '-1' || text === 'all';

/** The query parameters take precedence over the term. */
function mergeFacts(fromTerm: Facts, query: LookwellQuery): Facts {
  // With a category, the car was chosen for this search. Without one, the car is left over from the
  // previous search, and a car in the term replaces it.
  const isCarPicked = Number(query.vehicle) > 0 && query.category !== undefined;
  const read: Facts = isCarPicked ? { partBrand: fromTerm.partBrand } : fromTerm;
  const merge = <T>(text: string | undefined, value: T, parse: (text: string) => T) => {
    if (text === undefined) return value;
    return isRemoval(text) ? undefined : parse(text);
  };
  return {
    partBrand: read.partBrand,
    category: merge(query.category, read.category, Number),
    brand: merge(query.brand, read.brand, Number),
    line: merge(query.line, read.line, Number),
    year: merge(query.year, read.year, Number),
    engineFuel: merge(query.engineFuel, read.engineFuel, String),
    engineLitres: merge(query.engineLitres, read.engineLitres, Number),
    vehicle: merge(query.vehicle, read.vehicle, Number),
  };
}

/** Narrows the cars down by each fact. A fact that fits none of those left is dropped. */
function findCars(all: Car[], wanted: Facts): { facts: Facts; cars: Car[] } {
  const facts = { ...wanted };
  let cars = all;
  for (const name of CAR_FACT_NAMES) {
    const value = facts[name];
    if (value === undefined) continue;
    const fitting = cars.filter((car) => CAR_FACTS[name](car).includes(value));
    if (fitting.length > 0) cars = fitting;
    else delete facts[name];
  }
  return { facts, cars };
}

const identify = ({ model: { line }, modification }: Car): Facts => ({
  brand: line.maker.id,
  line: line.id,
  vehicle: modification.id,
});

const addressWith = ({ address, query }: LookwellRequest, changes: LookwellQuery) =>
  `${address}?${new URLSearchParams({ ...query, ...changes })}`;

function askForCategory(
  request: LookwellRequest,
  candidates: Category[],
  all: Category[],
): LookwellQuestion {
  const offered =
    candidates.length > 0 ? candidates : all.filter(({ trail }) => trail.length === 3);
  return {
    queryName: 'category',
    content: 'Select the part category',
    options: offered.map(({ id, name, drawing }) => ({
      content: name,
      image: `/media/category/${drawing}.svg`,
      action: { select: addressWith(request, { category: String(id) }) },
    })),
  };
}

/** Asks for the first fact, from car maker to variant, in which the remaining cars differ. */
function askForCar(
  request: LookwellRequest,
  facts: Facts,
  cars: Car[],
): LookwellQuestion | undefined {
  const names: CarFact[] = request.isVariantNext ? ['vehicle'] : CAR_FACT_NAMES;
  for (const name of names) {
    if (facts[name] !== undefined) continue;
    const options = optionsFor(request, name, cars);
    if (options.length > 1) return { queryName: name, content: LABELS[name].question, options };
  }
}

function optionsFor(request: LookwellRequest, name: CarFact, cars: Car[]): LookwellOption[] {
  const examples = new Map<string | number, Car>();
  for (const car of cars) {
    for (const value of CAR_FACTS[name](car)) examples.set(value, car);
  }
  return [...examples].map(([value, car]) => ({
    ...(name === 'vehicle' && { id: value }),
    content: LABELS[name].option(car, value),
    image: `/media${car.model.image}`,
    action: { select: addressWith(request, { [name]: String(value) }) },
  }));
}

/** The filters that were understood, each with the URL that removes it. */
function filtersOf(
  request: LookwellRequest,
  { facts, cars }: { facts: Facts; cars: Car[] },
  category?: Category,
): LookwellFilter[] {
  const filter = (type: string, name: string, removed: string[]) => {
    const changes = Object.fromEntries(removed.map((fact) => [fact, '-1']));
    return { type, name, action: { clear: addressWith(request, changes) } };
  };
  const categoryFilters = category ? [filter('category', category.name, ['category'])] : [];
  const [car] = cars;
  if (!car) return categoryFilters;
  const carFilters = CAR_FACT_NAMES.flatMap((name, index) => {
    const value = facts[name];
    if (value === undefined) return [];
    const label = name === 'engineLitres' ? String(value) : LABELS[name].option(car, value);
    return [filter(name, label, CAR_FACT_NAMES.slice(index))];
  });
  const knownCar = filter('vehicle', nameCar(car), CAR_FACT_NAMES);
  return [...categoryFilters, ...(cars.length === 1 ? [knownCar] : carFilters)];
}
