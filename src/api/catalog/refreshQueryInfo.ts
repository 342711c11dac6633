import type { AppThunk } from '@/store/AppThunk';
import {
  receiveErrorModificationInfo,
  receiveModificationInfo,
  requestModificationInfo,
} from '@/store/vehiclesSlice';
import { FORCE_REFETCH } from '../forceRefetch';
import type { SearchParameters } from '../records/catalogue';
import { vehiclesApi } from '../vehiclesApi';
import { categoryInfoApi, isInfoFor } from './categoryInfoApi';

/** Loads the details of the query's car and category, unless the store has them. */
export const refreshQueryInfo =
  (query: SearchParameters): AppThunk =>
  (dispatch, getState) => {
    const { parts, vehicles } = getState();
    const modification = query['filter[modification]'];
    if (modification && modification !== vehicles.modificationInfo?.id) {
      void dispatch(loadCar(modification));
    }
    const category = query['filter[category]'];
    if (category && !isInfoFor(parts.categoryInfo, query)) {
      const args = {
        id: category,
        'vehicle[carMaker]': query['filter[carMaker]'],
        'vehicle[modelLine]': query['filter[modelLine]'],
        'vehicle[modification]': modification,
      };
      const { endpoints, util } = categoryInfoApi;
      // `initiate` joins a running request. But if the catalogue was reset since, the loading state of
      // that request is gone: abort it, so that a new one starts.
      if (!parts.categoryInfoFetching) dispatch(util.removeQueryData('getCategoryInfo', args));
      void dispatch(endpoints.getCategoryInfo.initiate(args, FORCE_REFETCH));
    }
  };

const loadCar =
  (id: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(requestModificationInfo());
    const request = dispatch(vehiclesApi.endpoints.getModificationInfo.initiate(id));
    const { data } = await request;
    request.unsubscribe();

    const { parts, vehicles } = getState();
    const wanted = parts.searchParameters['filter[modification]'];
    const isWanted = wanted ? wanted === id : vehicles.modificationInfoIsFetching;
    if (isWanted) dispatch(data ? receiveModificationInfo(data) : receiveErrorModificationInfo());
  };
