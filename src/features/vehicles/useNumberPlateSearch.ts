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
  /** Takes the exact car as soon as it is known. Without it the car's record is loaded. */
  onFound?: (modificationId: number) => void;
}

type Search = Partial<NumberPlateSearchData> & {
  /** What is known of the car. A fact that the customer takes back goes before the answer comes. */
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
 * Leads from the car that `NumberPlateForm` has found through the questions about it to the exact
 * modification. Whoever holds the form calls this, and has the search for as long as it lives.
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

  /** The newest question. The answer to an older one, or one about another plate, is of no use. */
  const asked = useRef<{ abort: () => void }>(undefined);
  const abortQuestion = () => {
    asked.current?.abort();
    asked.current = undefined;
  };

  const setSearchNumberPlateData = (data: NumberPlateSearchData) => {
    abortQuestion();
    // Whoever wants only the car needs no finished search.
    goOnWith(data, onFound && data.numberPlateCar?.modificationId);
  };

  /** The register learns which of the plate's cars it is. */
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

  /** For when another plate is looked up, of which no car may be known. */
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
