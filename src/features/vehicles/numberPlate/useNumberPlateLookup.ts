import { useEffect, useRef } from 'react';
import { CleverTapService } from '@/analytics/CleverTapService';
import { toErrorBody, type RequestError } from '@/api/BaseQueryError';
import { createSameScreenCheck } from '@/api/navigationService';
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { LookwellResult } from '@/api/records/lookwell';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { showError } from '@/api/showErrorBody';
import { useGetVehicleByNumberPlateMutation } from '@/api/vehiclesApi';
import { remoteConfig } from '@/platform/remoteConfig';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { showRechargeModal } from '@/store/searchPointsSlice';
import { saveLastNumberPlate } from '../lastNumberPlate';
import { getNumberPlateCar, type NumberPlateSearchData } from '../numberPlateCar';

/** Sent if the customer isn't looking for parts of a certain category. */
const DEFAULT_CATEGORY_ID = 3327;

interface Options {
  categoryId?: number;
  onFound: (data: NumberPlateSearchData) => void;
  onLoading?: (isLoading: boolean) => void;
}

type LookupFailure = ApiErrorBody & { needSubscription?: boolean };

/** Looks for the car of a number plate, and tells the customer when there is none. */
export function useNumberPlateLookup({ categoryId, onFound, onLoading }: Options) {
  const dispatch = useAppDispatch();
  const [getVehicleByNumberPlate, { isLoading }] = useGetVehicleByNumberPlateMutation();

  /** The latest lookup. It is aborted when another one starts, and on unmount. */
  const lookup = useRef<{ abort: () => void }>(undefined);
  useEffect(() => () => lookup.current?.abort(), []);

  const offerPoints = async () => {
    await remoteConfig.ensureInitialized();
    const description = remoteConfig.getString(REMOTE_CONFIG_KEYS.TEXT_TARVEL_POINTS_HINT);
    const onPurchase = CleverTapService.subscribeNumberPlate;
    dispatch(showRechargeModal({ description, onPurchase }));
  };

  const handleResult = async (
    numberPlate: string,
    lookwell?: LookwellResult,
    error?: RequestError,
  ) => {
    const numberPlateCar = lookwell && getNumberPlateCar(lookwell);
    if (numberPlateCar) {
      saveLastNumberPlate(numberPlate);
      onFound({ lookwell, numberPlate, numberPlateCar });
    } else if (lookwell) {
      dispatch(showErrorText('The vehicle with your number was not found'));
    } else {
      const { needSubscription }: LookupFailure = toErrorBody(error);
      if (needSubscription) await offerPoints();
      else dispatch(showError(error));
    }
  };

  const lookUp = async (numberPlate: string) => {
    lookup.current?.abort();
    onLoading?.(true);
    const payload = {
      categoryId: Number(categoryId) > 0 ? Number(categoryId) : DEFAULT_CATEGORY_ID,
    };
    const isStillHere = createSameScreenCheck();
    const request = getVehicleByNumberPlate({ numberPlate, payload });
    lookup.current = request;
    const { data: lookwell, error } = await request;
    if (lookup.current !== request) return;
    if (isStillHere()) await handleResult(numberPlate, lookwell, error);
    onLoading?.(false);
  };

  return { lookUp, isLoading };
}
