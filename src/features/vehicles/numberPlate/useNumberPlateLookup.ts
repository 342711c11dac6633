import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CleverTapService } from '@/analytics/CleverTapService';
import { toErrorBody, type RequestError } from '@/api/BaseQueryError';
import { createSameUserCheck } from '@/api/createSameUserCheck';
import { createSameScreenCheck } from '@/api/navigationService';
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { LookwellResult } from '@/api/records/lookwell';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { showError } from '@/api/showErrorBody';
import { useGetVehicleByNumberPlateMutation } from '@/api/vehiclesApi';
import { auth } from '@/platform/auth';
import { remoteConfig } from '@/platform/remoteConfig';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { showRechargeModal } from '@/store/searchPointsSlice';
import { useLatestRequest } from '@/ui/useLatestRequest';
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

/**
 * The lookups that are pending, or whose result hasn't been shown because the customer had left. Each may
 * cost points: the next lookup of the same plate gets this result instead of sending another request.
 */
const unseenLookups = new Map<string, Promise<{ data?: LookwellResult; error?: RequestError }>>();

/** Looks for the car of a number plate, and tells the customer when there is none. */
export function useNumberPlateLookup({ categoryId, onFound, onLoading }: Options) {
  const dispatch = useAppDispatch();
  const [getVehicleByNumberPlate] = useGetVehicleByNumberPlateMutation();
  const [isLoading, setIsLoading] = useState(false);
  const startLookup = useLatestRequest();
  /** False once the form is gone: its result is kept, but not shown. */
  const isOpen = useRef(false);
  const leave = useEffectEvent(() => {
    isOpen.current = false;
    onLoading?.(false);
  });
  useEffect(() => () => leave(), []);

  const offerPoints = () => {
    const description = remoteConfig.getString(REMOTE_CONFIG_KEYS.TEXT_TARVEL_POINTS_HINT);
    const onPurchase = CleverTapService.subscribeNumberPlate;
    dispatch(showRechargeModal({ description, onPurchase }));
  };

  const handleResult = (numberPlate: string, lookwell?: LookwellResult, error?: RequestError) => {
    const numberPlateCar = lookwell && getNumberPlateCar(lookwell);
    if (numberPlateCar) {
      onFound({ lookwell, numberPlate, numberPlateCar });
    } else if (lookwell) {
      dispatch(showErrorText('The vehicle with your number was not found'));
    } else {
      const { needSubscription }: LookupFailure = toErrorBody(error);
      if (needSubscription) offerPoints();
      else dispatch(showError(error));
    }
  };

  const lookUp = async (numberPlate: string) => {
    const isLatest = startLookup();
    const isSameScreen = createSameScreenCheck();
    const isSameUser = createSameUserCheck();
    isOpen.current = true;
    setIsLoading(true);
    onLoading?.(true);
    const payload = {
      categoryId: Number(categoryId) > 0 ? Number(categoryId) : DEFAULT_CATEGORY_ID,
    };
    // The uid is in the key because only the customer who may have paid for a result gets it.
    const key = [auth.currentUser?.uid, numberPlate, payload.categoryId].join();
    const lookup = unseenLookups.get(key) ?? getVehicleByNumberPlate({ numberPlate, payload });
    unseenLookups.set(key, lookup);
    const { data: lookwell, error } = await lookup;
    if (error) unseenLookups.delete(key);
    if (!isLatest()) return;
    if (lookwell && getNumberPlateCar(lookwell) && isSameUser()) saveLastNumberPlate(numberPlate);
    if (!isOpen.current) return;
    if (isSameScreen()) {
      // The next lookup sends a request again: the shop may know more about the car by then.
      unseenLookups.delete(key);
      handleResult(numberPlate, lookwell, error);
    }
    setIsLoading(false);
    onLoading?.(false);
  };

  return { lookUp, isLoading };
}
