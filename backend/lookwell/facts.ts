import type { Car } from '../seeds/vehicles';

/**
 * What the search knows about the car, from its maker to its modification (`vehicle`), which
 * identifies it.
 */
export interface CarFacts {
  brand?: number;
  line?: number;
  year?: number;
  engineFuel?: string;
  engineLitres?: number;
  vehicle?: number;
}

/** What the search knows about the part and the car that the customer wants. */
export interface Facts extends CarFacts {
  term?: string;
  category?: number;
  /** A part's brand, not a car's. */
  partBrand?: number;
}

export type CarFact = keyof CarFacts;

const yearsOf = ({ modification }: Car) => {
  const { date_start: start, date_end: end } = modification;
  const first = Number(start.slice(0, 4));
  const last = end ? Number(end.slice(0, 4)) : new Date().getFullYear();
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
};

/** The values of each fact that hold for a car. */
export const CAR_FACTS: Record<CarFact, (car: Car) => (string | number)[]> = {
  brand: ({ model }) => [model.line.maker.id],
  line: ({ model }) => [model.line.id],
  year: yearsOf,
  engineFuel: ({ modification }) => [modification.engine_type],
  engineLitres: ({ modification }) => [Number(modification.engine_liters)],
  vehicle: ({ modification }) => [modification.id],
};

export const CAR_FACT_NAMES = Object.keys(CAR_FACTS) as CarFact[];
