import type { Car, Vehicles } from '../seeds/vehicles';
import type { CarQuery } from './PartQuery';

const yearOf = (date: string) => Number(date.slice(0, 4));

function wasBuiltIn(year: number, { modification }: Car): boolean {
  const { date_start: start, date_end: end } = modification;
  return yearOf(start) <= year && (end === undefined || year <= yearOf(end));
}

/** The cars that match a query. A modification identifies its car: all other fields are ignored then. */
export function findCars({ cars }: Vehicles, { maker, line, year, modification }: CarQuery): Car[] {
  if (modification) return cars.filter((car) => car.modification.id === modification);
  return cars.filter(
    (car) =>
      (!maker || car.model.line.maker.id === maker) &&
      (!line || car.model.line.id === line) &&
      (!year || wasBuiltIn(year, car)),
  );
}
