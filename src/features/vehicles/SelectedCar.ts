import type { SearchParameters } from '@/api/records/catalogue';
import type { LookwellResult } from '@/api/records/lookwell';
import type { GarageCar, ModificationInfo } from '@/api/records/vehicles';
import type { CarChoice } from './CarChoice';
import { getCarYear } from './numberPlateCar';

/** The ids of a chosen car. The later ones may be missing. */
export interface SelectedCar {
  carMakerId?: number;
  modelLineId?: number;
  year?: number;
  modificationId?: number;
}

export const fromChoice = (choice: CarChoice): SelectedCar => ({
  carMakerId: choice.car_maker?.id,
  modelLineId: choice.model_line?.id,
  year: choice.year?.id,
  modificationId: choice.modification?.id,
});

export const fromGarageCar = (car: GarageCar): SelectedCar => ({
  carMakerId: car.car_maker_id,
  modelLineId: car.model_line_id,
  year: car.year,
  modificationId: car.modification_id,
});

export const fromPlateSearch = (
  modification: ModificationInfo,
  lookwell: LookwellResult | undefined,
): SelectedCar => ({
  carMakerId: modification.parent.car_maker.id,
  modelLineId: modification.parent.model_line.id,
  year: getCarYear(lookwell, modification),
  modificationId: modification.id,
});

/** The catalogue's filters for a car. A level that isn't chosen is undefined, which removes its filter. */
export const toCarFilters = (car: SelectedCar) =>
  ({
    'filter[carMaker]': car.carMakerId,
    'filter[modelLine]': car.modelLineId,
    'filter[year]': car.year,
    'filter[modification]': car.modificationId,
  }) satisfies SearchParameters;
