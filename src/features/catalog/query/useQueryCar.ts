import { skipToken } from '@reduxjs/toolkit/query';
import { isPermanentError } from '@/api/BaseQueryError';
import type { SearchParameters } from '@/api/records/catalogue';
import { vehiclesApi } from '@/api/vehiclesApi';

/** The details of a query's exact car. Those in the store may be of another car, loaded by another screen. */
export function useQueryCar({ 'filter[modification]': id }: SearchParameters) {
  const { currentData, isFetching, error, refetch } = vehiclesApi.useGetModificationInfoQuery(
    id ?? skipToken,
  );
  const isCarUnknown = error !== undefined && isPermanentError(error);
  return {
    car: currentData ?? null,
    isCarLoading: isFetching,
    isCarUnknown,
    /** The request failed, but the car may exist: `loadCar` tries again. */
    hasCarFailed: error !== undefined && !isCarUnknown,
    loadCar: refetch,
  };
}
