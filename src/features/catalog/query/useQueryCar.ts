import { skipToken } from '@reduxjs/toolkit/query';
import type { SearchParameters } from '@/api/records/catalogue';
import { vehiclesApi } from '@/api/vehiclesApi';

/** The exact car that a query names, whatever other screens have looked up since. */
export function useQueryCar({ 'filter[modification]': id }: SearchParameters) {
  const { currentData, isFetching, isError } = vehiclesApi.useGetModificationInfoQuery(
    id ?? skipToken,
  );
  return { car: currentData ?? null, isCarLoading: isFetching, hasCarFailed: isError };
}
