import { vehiclesApi } from '@/api/vehiclesApi';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import {
  receiveErrorModificationInfo,
  receiveModificationInfo,
  requestModificationInfo,
} from '@/store/vehiclesSlice';

/** Loads a car for the catalogue. While another car is loading, sends no request and returns undefined. */
export const getModificationInfo = createAppAsyncThunk(
  'vehicles/getModificationInfo',
  async (modificationId: number, { dispatch, getState }) => {
    const { modificationInfo, modificationInfoIsFetching } = getState().vehicles;
    dispatch(requestModificationInfo());

    if (modificationInfo?.id === modificationId) {
      // The caller resets the catalogue next, which clears the stored car: store it again after that.
      setTimeout(() => dispatch(receiveModificationInfo(structuredClone(modificationInfo))));
      return structuredClone(modificationInfo);
    }
    if (modificationInfoIsFetching) return undefined;

    const request = dispatch(vehiclesApi.endpoints.getModificationInfo.initiate(modificationId));
    const { data } = await request;
    request.unsubscribe();
    dispatch(data ? receiveModificationInfo(data) : receiveErrorModificationInfo());
    return data;
  },
);
