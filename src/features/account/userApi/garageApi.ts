import { followRequest } from '@/api/followRequest';
import type { GarageCar } from '@/api/records/vehicles';
import { showErrorThen } from '@/api/showErrorBody';
import {
  receiveErrorGarageCars,
  receiveGarageCars,
  requestGarageCars,
} from '@/store/accountActions';
import { addressesApi } from './addressesApi';

interface GarageOptions {
  /**
   * The garage is loaded because the customer signed in: a failure shows no toast, only a notice in place of
   * the cars.
   */
  isLogin?: boolean;
  /** A background refresh: no loading state and no error message. */
  isQuiet?: boolean;
}

/** Converts the ids to numbers: the garage may return strings, and other endpoints return numbers. */
const toCar = (car: GarageCar): GarageCar => ({
  ...car,
  customer_vehicle_id: Number(car.customer_vehicle_id),
  car_maker_id: Number(car.car_maker_id),
  model_line_id: Number(car.model_line_id),
  modification_id: Number(car.modification_id),
  year: car.year && Number(car.year),
});

export const garageApi = addressesApi.injectEndpoints({
  endpoints: (build) => ({
    getGarage: build.query<GarageCar[], GarageOptions | void>({
      query: () => '/customer/garage',
      transformResponse: ({ items }: { items?: GarageCar[] | null }) => (items ?? []).map(toCar),
      onQueryStarted: (options, request) =>
        followRequest(request, {
          name: 'getGarage',
          attempt: requestGarageCars(),
          success: receiveGarageCars,
          error: options?.isLogin
            ? ({ data }) => receiveErrorGarageCars(data)
            : showErrorThen(receiveErrorGarageCars),
          isQuiet: options?.isQuiet,
          subject: 'garage',
          private: true,
        }),
    }),
  }),
});
