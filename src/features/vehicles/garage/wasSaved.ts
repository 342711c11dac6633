import { isResponseLost, type RequestError } from '@/api/BaseQueryError';
import type { CarInput, GarageCar } from '@/api/records/vehicles';
import { refetchQuery } from '@/api/refetchQuery';
import { userApi } from '@/features/account/userApi';
import type { AppThunk } from '@/store/AppThunk';

const countCars = (cars: GarageCar[], { vehicle_id, year = 0, vin = '' }: CarInput) =>
  cars.filter(
    (car) =>
      car.modification_id === vehicle_id &&
      // The shop may return null for a year or VIN that is missing.
      (car.year || 0) === year &&
      (car.vin || '') === vin,
  ).length;

/**
 * Whether a car was saved although the response was lost: saving it again would add it twice. `before` are
 * the cars from before the request.
 */
export const wasSaved =
  (input: CarInput, before: GarageCar[], error: RequestError): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!isResponseLost(error)) return false;
    const { data: cars = before } = await dispatch(
      refetchQuery(userApi.endpoints.getGarage, undefined),
    );
    return countCars(cars, input) > countCars(before, input);
  };
