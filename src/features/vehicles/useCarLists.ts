import { skipToken } from '@reduxjs/toolkit/query';
import { catalogApi } from '@/api/catalogApi';
import type { NamedRecord } from '@/api/records/vehicles';
import { composeYears } from '@/store/composeYears';
import { useAppSelector } from '@/store/hooks';
import { selectVehiclesState } from '@/store/vehiclesSlice';
import type { CarChoice, CarLevel } from './CarChoice';
import { getModificationsList } from './getModificationsList';

interface CarList {
  data: NamedRecord[];
  loading: boolean;
}

/** What can be chosen at each level. A list is empty until everything above it is chosen. */
export type CarLists = Record<CarLevel, CarList> & {
  /** Requests a failed list again. Undefined if none has failed. */
  retry?: () => void;
};

/** Uses cached lists without a refetch, so that a form with a known car has them at once. */
const ONCE = { refetchOnMountOrArgChange: false };

/** The lists of all cars. The choices above a list are its cache key: new choices never show an old list. */
export function useCarLists({ car_maker, model_line, year }: CarChoice): CarLists {
  const { carMakers, carMakersIsFetching } = useAppSelector(selectVehiclesState);
  const ofMaker = { 'filter[carMaker]': car_maker?.id };
  const ofLine = { ...ofMaker, 'filter[modelLine]': model_line?.id };
  const ofYear = { ...ofLine, 'filter[year]': year?.id };

  const modelLines = catalogApi.useGetModelLinesQuery(car_maker ? ofMaker : skipToken);
  const allYears = catalogApi.useGetModificationsQuery(model_line ? ofLine : skipToken, ONCE);
  // Wait for the list of all years: if two requests run at once, the endpoint aborts the older one.
  const isYearWaiting = year !== null && allYears.isFetching;
  const oneYear = catalogApi.useGetModificationsQuery(
    year && !isYearWaiting ? ofYear : skipToken,
    ONCE,
  );

  const failed = [modelLines, allYears, oneYear].find(({ isError }) => isError);
  return {
    car_maker: { data: carMakers, loading: carMakersIsFetching },
    model_line: { data: modelLines.currentData ?? [], loading: modelLines.isFetching },
    year: { data: composeYears(allYears.currentData ?? []), loading: allYears.isFetching },
    modification: {
      data: getModificationsList(oneYear.currentData),
      loading: isYearWaiting || oneYear.isFetching,
    },
    retry: failed?.refetch,
  };
}
