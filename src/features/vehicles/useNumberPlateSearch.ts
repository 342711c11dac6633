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
  /** The recognised facts about the car. One that the customer removes disappears before the response. */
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
  const [askLookwell, { isFetching: isAsking }] = useLazyGetLookwellQuery();
  const [getModificationInfo, { currentData: info, isFetching: isLoadingInfo }] =
    useLazyGetModificationInfoQuery();
  const vehicle = lookwell && getVehicle(lookwell);
  const modification = info?.id === vehicle ? info : undefined;

  const loadModification = async (id: number) => {
    const { error } = await getModificationInfo(id);
    if (error) dispatch(showError(error));
  };
  const goOnWith = (data: NumberPlateSearchData, found = getVehicle(data.lookwell)) => {
    setSearch(toSearch(data));
    if (!found) return;
    if (onFound) onFound(found);
    else void loadModification(found);
  };

  /** The latest request to the smart search. It is aborted by the next one, and by another plate. */
  const asked = useRef<{ abort: () => void }>(undefined);
  const abortQuestion = () => {
    asked.current?.abort();
    asked.current = undefined;
  };

  const setSearchNumberPlateData = (data: NumberPlateSearchData) => {
    abortQuestion();
    // `onFound` needs only the id of the car, which may be known before the search has a final result.
    goOnWith(data, onFound && data.numberPlateCar?.modificationId);
  };

  /** Tells the shop which of several cars belongs to the plate. */
  const savePlateCar = (modificationId: number) => {
    if (!numberPlate || modificationId === numberPlateCar?.modificationId) return;
    void getVehicleByNumberPlate({ numberPlate, payload: { modificationId } });
  };

  const ask = async (action: string) => {
    abortQuestion();
    const request = askLookwell({ action });
    asked.current = request;
    const { data: answer, error } = await request;
    if (asked.current !== request) return;
    if (!answer) {
      dispatch(showError(error));
      return;
    }
    goOnWith({ lookwell: answer, numberPlate, numberPlateCar });

    const found = getVehicle(answer);
    if (found) savePlateCar(found);
  };

  const question = lookwell && getQuestion(lookwell);
  const smartSearchAction = ({ id, action }: LookwellOption) => {
    const chosen = question?.queryName === 'vehicle' && Number(id);
    if (onFound && chosen) {
      savePlateCar(chosen);
      onFound(chosen);
    } else void ask(action.select);
  };

  const smartSearchRemoveFilter = (filter: LookwellFilter) => {
    setSearch({
      ...search,
      lookwell: modification ? undefined : lookwell,
      filters: filters.filter((other) => other !== filter),
    });
    void ask(filter.action.clear);
  };

  /** Clears the car when another plate is looked up, as there may be no car for that plate. */
  const forgetCar = () => {
    abortQuestion();
    setSearch({ numberPlate, filters: [] });
  };
  const resetNumberPlateForm = () => {
    abortQuestion();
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
    isAsking,
    isLoadingModification: vehicle !== undefined && !modification && isLoadingInfo,
    setSearchNumberPlateData,
    smartSearchAction,
    smartSearchRemoveFilter,
    forgetCar,
    resetNumberPlateForm,
  };
}
