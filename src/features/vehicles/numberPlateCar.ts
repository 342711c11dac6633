import type { LookwellResult } from '@/api/records/lookwell';
import type { ModificationInfo } from '@/api/records/vehicles';
import { getFirstYear } from './getFirstYear';

const VIN_LENGTH = 17;

/** The car that a number plate stands for, as far as it is known. */
export interface NumberPlateCar {
  carMakerId: number;
  modelLineId?: number;
  year?: number;
  modificationId?: number;
  /** The chassis number; a VIN when it is 17 characters long. */
  chasiNo?: string;
}

/** The result of a lookup by number plate. Can be passed to another search, which then shows it. */
export interface NumberPlateSearchData {
  lookwell: LookwellResult;
  numberPlate?: string;
  numberPlateCar?: NumberPlateCar;
}

/** Year and modification count only together with the levels above them. Without a maker no car was found. */
export function getNumberPlateCar({ query }: LookwellResult): NumberPlateCar | undefined {
  const { brand, line, year, vehicle, chasiNo } = query;
  if (!brand) return undefined;
  return {
    carMakerId: brand,
    ...(line && { modelLineId: line }),
    ...(line && year && { year }),
    ...(line && year && vehicle && { modificationId: vehicle }),
    ...(chasiNo && { chasiNo }),
  };
}

/** The VIN of a number plate's car. A shorter chassis number isn't a VIN. */
export const getVin = (car: NumberPlateCar | undefined): string | undefined =>
  car?.chasiNo?.length === VIN_LENGTH ? car.chasiNo : undefined;

/** The model year of a car found by its number plate, or the first one of its modification. */
export const getCarYear = (
  lookwell: LookwellResult | undefined,
  modification: ModificationInfo,
): number | undefined => lookwell?.query.year ?? getFirstYear(modification);
