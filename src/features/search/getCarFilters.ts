import type { SearchParameters } from '@/api/records/catalogue';
import type { LookwellResult } from '@/api/records/lookwell';
import type { ModificationParent, ModificationReply } from '@/api/records/vehicles';
import { getFirstYear } from '@/features/vehicles/getFirstYear';

/** An answer for a car, and not just for a category, is a path of three pieces. */
const isForCar = (path = '') => path.split('/').filter(Boolean).length === 3;

/**
 * An exact car. The catalogue goes on to its model line by itself. Given that alone, it would drop one
 * without parts, and list those for other cars.
 */
export const getExactFilters = ({ id, parent }: { id: number; parent: ModificationParent }) =>
  ({
    'filter[carMaker]': parent.car_maker.id,
    'filter[modelLine]': parent.model_line.id,
    'filter[modification]': id,
  }) satisfies SearchParameters;

/** For which car the catalogue is to list the parts of an answer, given the car that it names. */
export function getCarFilters(
  car: ModificationReply,
  { query, result }: LookwellResult,
): SearchParameters {
  if (!car.quantity && !car.oem_url) return getExactFilters(car);
  if (!isForCar(result.answer)) return {};
  return { ...getExactFilters(car), 'filter[year]': query.year || getFirstYear(car) };
}
