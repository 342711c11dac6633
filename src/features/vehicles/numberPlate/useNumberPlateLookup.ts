import { useEffect, useRef } from 'react';
import { CleverTapService } from '@/analytics/CleverTapService';
import type { ApiFailure } from '@/api/records/ApiFailure';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { isGivenUp } from '@/api/RequestFailure';
import { showFailure } from '@/api/showFailure';
import { useGetVehicleByNumberPlateMutation } from '@/api/vehiclesApi';
import { remoteConfig } from '@/platform/remoteConfig';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { showRechargeModal } from '@/store/searchPointsSlice';
import { saveLastNumberPlate } from '../lastNumberPlate';
import { getNumberPlateCar, type NumberPlateSearchData } from '../numberPlateCar';

/** Stands for parts of any kind. */
const DEFAULT_CATEGORY_ID = 3327;

interface Options {
  categoryId?: number;
  onFound: (data: NumberPlateSearchData) => void;
  onLoading?: (isLoading: boolean) => void;
}

type LookupFailure = ApiFailure & { needSubscription?: boolean };

/** Looks for the car of a number plate, and tells the customer when there is none. */
export function useNumberPlateLookup({ categoryId, onFound, onLoading }: Options) {
  const dispatch = useAppDispatch();
  const [getVehicleByNumberPlate, { isLoading }] = useGetVehicleByNumberPlateMutation();

  /** The newest lookup. An answer about another plate, or after the form is gone, is of no use. */
  const lookup = useRef<{ abort: () => void }>(undefined);
  useEffect(() => () => lookup.current?.abort(), []);

  const offerPoints = async () => {
    await remoteConfig.ensureInitialized();
    const description = remoteConfig.getString(REMOTE_CONFIG_KEYS.TEXT_TARVEL_POINTS_HINT);
    const onPurchase = CleverTapService.subscribeNumberPlate;
    dispatch(showRechargeModal({ description, onPurchase }));
  };

  const lookUp = async (numberPlate: string) => {
    lookup.current?.abort();
    onLoading?.(true);
    const payload = {
      categoryId: Number(categoryId) > 0 ? Number(categoryId) : DEFAULT_CATEGORY_ID,
    };
    const request = getVehicleByNumberPlate({ numberPlate, payload });
    lookup.current = request;
    const { data: lookwell, error } = await request;
    if (lookup.current !== request) return;
    if (lookwell) {
      const numberPlateCar = getNumberPlateCar(lookwell);
      if (numberPlateCar) {
        saveLastNumberPlate(numberPlate);
        onFound({ lookwell, numberPlate, numberPlateCar });
      } else {
        const message = 'The vehicle with your number was not found';
        dispatch(showTimeoutAlert({ type: 'error', message }));
      }
    } else if (!isGivenUp(error)) {
      const failure: LookupFailure = error && 'data' in error ? error.data : {};
      if (failure.needSubscription) await offerPoints();
      else dispatch(showFailure(failure));
    }
    onLoading?.(false);
  };

  return { lookUp, isLoading };
}
