import { vehiclesApi } from '@/api/vehiclesApi';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import {
  receiveErrorModificationInfo,
  receiveModificationInfo,
  requestModificationInfo,
} from '@/store/vehiclesSlice';

/** Loads one car for the catalogue. While another is loading nothing is sent, and no car returned. */
export const getModificationInfo = createAppAsyncThunk(
  'vehicles/getModificationInfo',
  async (modificationId: number, { dispatch, getState }) => {
    const { modificationInfo, modificationInfoIsFetching } = getState().vehicles;
    dispatch(requestModificationInfo());

    if (modificationInfo?.id === modificationId) {
      // Screens wait for the state to change, so it changes although the car is the same.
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
