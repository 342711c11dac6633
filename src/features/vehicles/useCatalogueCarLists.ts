/*
 * Fills the car dropdowns from the facets of a parts query, so that a choice can't lead to an
 * empty catalogue by way of a car without parts. Each choice narrows the request for the level
 * below it, and a level without the choice it depends on is skipped. Makers come from the store
 * instead, cut down to `makersWithParts` if given. The result has the shape of `CarLists`, as that
 * of `useCarLists` does.
 */
import { skipToken } from '@reduxjs/toolkit/query';
import { catalogApi } from '@/api/catalogApi';
import type { FacetName, SearchParameters } from '@/api/records/catalogue';
import type { NamedRecord } from '@/api/records/vehicles';
import { getAggregationParams } from '@/features/catalog/getAggregationParams';
import { useAppSelector } from '@/store/hooks';
import { selectSearchParameters } from '@/store/selectors';
import { selectVehiclesState } from '@/store/vehiclesSlice';
import type { CarChoice } from './CarChoice';
import { getMakersWithParts } from './getMakersWithParts';
import { getModificationsList } from './getModificationsList';
import { toCarFilters, type SelectedCar } from './SelectedCar';
import type { CarLists } from './useCarLists';

/** The arguments to request one level, such as the model lines, of the cars that a query finds parts for. */
export const toCarFacetArgs = (
  type: FacetName,
  searchParams: SearchParameters,
  car: SelectedCar = {},
) => ({
  params: {
    ...getAggregationParams({ searchParams, selectedParams: toCarFilters(car) }),
    type: [type],
  },
});

/**
 * Lists only cars that `query` finds parts for. By default, that is the catalogue's query. All makers are
 * listed until `makersWithParts` is known.
 */
export function useCatalogueCarLists(
  { car_maker, model_line, year }: CarChoice,
  makersWithParts?: NamedRecord[],
  query?: SearchParameters,
): CarLists {
  const { carMakers } = useAppSelector(selectVehiclesState);
  const storedQuery = useAppSelector(selectSearchParameters);
  const searchParams = query ?? storedQuery;
  const ofMaker = { carMakerId: car_maker?.id };
  const ofLine = { ...ofMaker, modelLineId: model_line?.id };
  const ofYear = { ...ofLine, year: year?.id };

  const modelLines = catalogApi.useGetAggregationQuery(
    car_maker ? toCarFacetArgs('modelLine', searchParams, ofMaker) : skipToken,
  );
  // Asks for the modifications of the whole model line, but only the `year` facet of the answer is
  // used. The modifications themselves come from the next request, once a year is chosen.
  const allYears = catalogApi.useGetAggregationQuery(
    model_line ? toCarFacetArgs('modification', searchParams, ofLine) : skipToken,
  );
  const oneYear = catalogApi.useGetAggregationQuery(
    year ? toCarFacetArgs('modification', searchParams, ofYear) : skipToken,
  );

  // Takes the highest level that failed, so `retry` repeats one request at a time. A skipped
  // request is never in error.
  const failed = [modelLines, allYears, oneYear].find(({ isError }) => isError);
  // `currentData` is undefined as soon as the arguments change, unlike `data`, which would still
  // hold the list of the previous choice. Makers need no request here, hence their fixed
  // `loading`.
  return {
    car_maker: {
      data: makersWithParts ? getMakersWithParts(carMakers, makersWithParts) : carMakers,
      loading: false,
    },
    model_line: {
      data: modelLines.currentData?.model_line ?? [],
      loading: modelLines.isFetching,
    },
    year: { data: allYears.currentData?.year ?? [], loading: allYears.isFetching },
    modification: {
      data: getModificationsList(oneYear.currentData?.modification),
      loading: oneYear.isFetching,
    },
    retry: failed?.refetch,
  };
}
