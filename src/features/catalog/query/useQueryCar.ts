import { skipToken } from '@reduxjs/toolkit/query';
import { isPermanentError } from '@/api/BaseQueryError';
import type { SearchParameters } from '@/api/records/catalogue';
import { vehiclesApi } from '@/api/vehiclesApi';

/** The exact car that a query names, whatever other screens have looked up since. */
export function useQueryCar({ 'filter[modification]': id }: SearchParameters) {
  const { currentData, isFetching, error, refetch } = vehiclesApi.useGetModificationInfoQuery(
    id ?? skipToken,
  );
  const isCarUnknown = error !== undefined && isPermanentError(error);
  return {
    car: currentData ?? null,
    isCarLoading: isFetching,
    isCarUnknown,
    /** It could not be looked up. Of a car that there is not nothing else can be told either. */
    hasCarFailed: error !== undefined && !isCarUnknown,
    loadCar: refetch,
  };
}
