import type { AppDispatch } from '@/store/store';
import { selectCarMaker } from '@/store/vehiclesSlice';
import { isAborted } from '../BaseQueryError';
import { FORCE_REFETCH } from '../forceRefetch';
import { carsApi } from './carsApi';

export interface KnownCar {
  carMaker?: number;
  modelLine?: number;
  year?: number;
}

/**
 * Fills the pickers for a known car: its maker's model lines, the years of its model line, and then the
 * modifications of its year. Returns the result of the last request.
 */
export const loadAllVehicles =
  ({ carMaker, modelLine, year }: KnownCar) =>
  async (dispatch: AppDispatch) => {
    const { getModelLines, getModifications } = carsApi.endpoints;
    const maker = { 'filter[carMaker]': carMaker };
    const car = { ...maker, 'filter[modelLine]': modelLine };
    if (carMaker) {
      dispatch(selectCarMaker());
      const [, ofModelLine] = await Promise.all([
        dispatch(getModelLines.initiate(maker, FORCE_REFETCH)),
        dispatch(getModifications.initiate(car, FORCE_REFETCH)),
      ]);
      // Aborted, because another car is being loaded.
      if (isAborted(ofModelLine.error)) return ofModelLine;
    }
    return dispatch(getModifications.initiate({ ...car, 'filter[year]': year }, FORCE_REFETCH));
  };
