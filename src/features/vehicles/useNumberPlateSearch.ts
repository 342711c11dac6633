import { useRef, useState } from 'react';
import type { LookwellFilter, LookwellOption, LookwellResult } from '@/api/records/lookwell';
import { showError } from '@/api/showErrorBody';
import {
  useGetVehicleByNumberPlateMutation,
  useLazyGetModificationInfoQuery,
} from '@/api/vehiclesApi';
import { useAppDispatch } from '@/store/hooks';
import { useLazyGetLookwellQuery } from './lookwellApi';
import { getQuestion } from './lookwellReply';
import type { NumberPlateSearchData } from './numberPlateCar';

interface Options {
  /** Called with the exact car as soon as it is known. Without `onFound`, the car's details are loaded. */
  onFound?: (modificationId: number) => void;
}

type Search = Partial<NumberPlateSearchData> & {
  /** The recognised facts about the car. A fact that the customer removes disappears before the response. */
  filters: LookwellFilter[];
};

const toSearch = (data: NumberPlateSearchData): Search => ({
  ...data,
  filters: (data.lookwell.result.filters ?? []).filter(({ type }) => type !== 'category'),
});

/** The modification that a finished search has led to. */
const getVehicle = ({ query, result }: LookwellResult) =>
  result.answer ? query.vehicle : undefined;

export type PlateSearch = ReturnType<typeof useNumberPlateSearch>;

/**
 * Finds the exact modification behind a number plate: starts with the result of `NumberPlateForm`, and
 * continues with questions until one car is left. Call it in the parent of that form.
 */
export function useNumberPlateSearch({ onFound }: Options = {}) {
  const dispatch = useAppDispatch();
  const [search, setSearch] = useState<Search>({ filters: [] });
  const { lookwell, filters, numberPlate, numberPlateCar } = search;

  const [getVehicleByNumberPlate] = useGetVehicleByNumberPlateMutation();
  const [getLookwell, { isFetching: isSearching }] = useLazyGetLookwellQuery();
  const [getModificationInfo, { currentData: info, isFetching: isLoadingInfo, isError }] =
    useLazyGetModificationInfoQuery();
  const vehicle = lookwell && getVehicle(lookwell);
  const modification = info?.id === vehicle ? info : undefined;
  const isMissing = vehicle !== undefined && !modification;

  const loadModification = async (id: number) => {
    const { error } = await getModificationInfo(id);
    if (error) dispatch(showError(error));
  };
  const continueWith = (data: NumberPlateSearchData, found = getVehicle(data.lookwell)) => {
    setSearch(toSearch(data));
    if (!found) return;
    if (onFound) onFound(found);
    else void loadModification(found);
  };

  /** The latest request to the smart search. It is aborted by the next one, and by another plate. */
  const latestRequest = useRef<{ abort: () => void }>(undefined);
  const abortLatestRequest = () => {
    latestRequest.current?.abort();
    latestRequest.current = undefined;
  };

  const setSearchNumberPlateData = (data: NumberPlateSearchData) => {
    abortLatestRequest();
    // `onFound` needs only the id of the car, which may be known before the search has a final result.
    continueWith(data, onFound && data.numberPlateCar?.modificationId);
  };

  /** Tells the shop which of several cars belongs to the plate. */
  const savePlateCar = (modificationId: number) => {
    if (!numberPlate || modificationId === numberPlateCar?.modificationId) return;
    void getVehicleByNumberPlate({ numberPlate, payload: { modificationId } });
  };

  const followAction = async (action: string) => {
    abortLatestRequest();
    const request = getLookwell({ action });
    latestRequest.current = request;
    const { data: response, error } = await request;
    if (latestRequest.current !== request) return;
    if (!response) {
      dispatch(showError(error));
      return;
    }
    continueWith({ lookwell: response, numberPlate, numberPlateCar });

    const found = getVehicle(response);
    if (found) savePlateCar(found);
  };

  const question = lookwell && getQuestion(lookwell);
  const smartSearchAction = ({ id, action }: LookwellOption) => {
    const chosen = question?.queryName === 'vehicle' && Number(id);
    if (onFound && chosen) {
      savePlateCar(chosen);
      onFound(chosen);
    } else void followAction(action.select);
  };

  const smartSearchRemoveFilter = (filter: LookwellFilter) => {
    setSearch({
      ...search,
      lookwell: modification ? undefined : lookwell,
      filters: filters.filter((other) => other !== filter),
    });
    void followAction(filter.action.clear);
  };

  /** Clears the car when another plate is looked up, as there may be no car for that plate. */
  const forgetCar = () => {
    abortLatestRequest();
    setSearch({ numberPlate, filters: [] });
  };
  const resetNumberPlateForm = () => {
    abortLatestRequest();
    setSearch({ numberPlate: '', filters: [] });
  };

  return {
    lookwell,
    filters,
    question,
    numberPlate,
    numberPlateCar,
    /** The exact car, once it is known and loaded. */
    modification,
    isSearching,
    isLoadingModification: isMissing && isLoadingInfo,
    /** Loads the exact car again. Undefined unless that has failed. */
    retryModification: isMissing && isError ? () => void loadModification(vehicle) : undefined,
    setSearchNumberPlateData,
    smartSearchAction,
    smartSearchRemoveFilter,
    forgetCar,
    resetNumberPlateForm,
  };
}
