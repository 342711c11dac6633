import { followRequest } from '@/api/followRequest';
import type { GarageCar } from '@/api/records/vehicles';
import { showFailureAnd } from '@/api/showFailure';
import {
  receiveErrorGarageCars,
  receiveGarageCars,
  requestGarageCars,
} from '@/store/accountActions';
import { addressesApi } from './addressesApi';

export const garageApi = addressesApi.injectEndpoints({
  endpoints: (build) => ({
    getGarage: build.query<GarageCar[], { isQuiet: boolean } | void>({
      query: () => '/customer/garage',
      transformResponse: ({ items }: { items?: GarageCar[] | null }) => items ?? [],
      onQueryStarted: (options, request) =>
        followRequest(request, {
          name: 'getGarage',
          attempt: requestGarageCars(),
          success: receiveGarageCars,
          error: showFailureAnd(receiveErrorGarageCars),
          isQuiet: options?.isQuiet,
          private: true,
        }),
    }),
  }),
});
