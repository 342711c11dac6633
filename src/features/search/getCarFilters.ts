import type { SearchParameters } from '@/api/records/catalogue';
import type { LookwellResult } from '@/api/records/lookwell';
import type { ModificationParent, ModificationReply } from '@/api/records/vehicles';

/** An answer for a car, and not just for a category, is a path of three pieces. */
const isForCar = (path = '') => path.split('/').filter(Boolean).length === 3;

export const getModelLineFilters = ({ parent }: { parent: ModificationParent }) =>
  ({
    'filter[carMaker]': parent.car_maker.id,
    'filter[modelLine]': parent.model_line.id,
  }) satisfies SearchParameters;

/** For which car the catalogue is to list the parts of an answer, given the car that it names. */
export function getCarFilters(
  car: ModificationReply,
  { query, result }: LookwellResult,
): SearchParameters {
  if (!car.quantity && !car.oem_url) return getModelLineFilters(car);
  if (!isForCar(result.answer)) return {};
  return {
    ...getModelLineFilters(car),
    'filter[year]': query.year || Number(car.date_start.slice(0, 4)),
    'filter[modification]': car.id,
  };
}
