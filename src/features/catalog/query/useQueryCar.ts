import { skipToken } from '@reduxjs/toolkit/query';
import type { SearchParameters } from '@/api/records/catalogue';
import { failureOf } from '@/api/RequestFailure';
import { vehiclesApi } from '@/api/vehiclesApi';
import { isUnknown } from './isUnknown';

/** The exact car that a query names, whatever other screens have looked up since. */
export function useQueryCar({ 'filter[modification]': id }: SearchParameters) {
  const { currentData, isFetching, isError, error, refetch } =
    vehiclesApi.useGetModificationInfoQuery(id ?? skipToken);
  const isCarUnknown = isError && isUnknown(failureOf(error));
  return {
    car: currentData ?? null,
    isCarLoading: isFetching,
    isCarUnknown,
    hasCarFailed: isError && !isCarUnknown,
    loadCar: refetch,
  };
}
