import { followRequest } from '@/api/followRequest';
import type { GarageCar } from '@/api/records/vehicles';
import { showFailureAnd } from '@/api/showFailure';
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

export const garageApi = addressesApi.injectEndpoints({
  endpoints: (build) => ({
    getGarage: build.query<GarageCar[], GarageOptions | void>({
      query: () => '/customer/garage',
      transformResponse: ({ items }: { items?: GarageCar[] | null }) => items ?? [],
      onQueryStarted: (options, request) =>
        followRequest(request, {
          name: 'getGarage',
          attempt: requestGarageCars(),
          success: receiveGarageCars,
          error: options?.isLogin
            ? ({ data }) => receiveErrorGarageCars(data)
            : showFailureAnd(receiveErrorGarageCars),
          isQuiet: options?.isQuiet,
          subject: 'garage',
          private: true,
        }),
    }),
  }),
});
