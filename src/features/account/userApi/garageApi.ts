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
  /** It is loaded because the customer signed in: she reads of a failure where her cars would be. */
  isLogin?: boolean;
  /** Nobody has asked for it. */
  isQuiet?: boolean;
}

/** Other services name the same cars by numbers. */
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
