import type { LookwellResult } from '@/api/records/lookwell';
import type { ModificationInfo } from '@/api/records/vehicles';

/** The model year of a car found by its number plate, or the first one of its modification. */
export const getCarYear = (
  lookwell: LookwellResult | undefined,
  { date_start }: Pick<ModificationInfo, 'date_start'>,
): number => {
  const year = Number(lookwell?.query.year);
  return year > 0 ? year : Number(date_start.slice(0, 4));
};
