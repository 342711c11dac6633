import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type {
  LookwellFilter,
  LookwellOption,
  LookwellQuestion,
  LookwellResult,
} from '@/api/records/lookwell';
import type { ModificationInfo } from '@/api/records/vehicles';
import { isGivenUp, failureOf } from '@/api/RequestFailure';
import { showFailure } from '@/api/showFailure';
import {
  useGetVehicleByNumberPlateMutation,
  useLazyGetModificationInfoQuery,
} from '@/api/vehiclesApi';
import { useAppDispatch } from '@/store/hooks';
import { getQuestion } from './getQuestion';
import { useLazyGetLookwellQuery } from './lookwellApi';
import type { NumberPlateCar, NumberPlateSearchData } from './numberPlateCar';

export interface NumberPlateSearchOptions {
  /** Each is told the new value, or none, and once at the start. */
  onSetLookwell: (lookwell: LookwellResult | undefined) => void;
  onSetSelectVehicle: (modification: ModificationInfo | undefined) => void;
  onSetNumberPlateCar: (car: NumberPlateCar | undefined) => void;
  /** A search of before, to go on with. */
  searchNumberPlateData?: NumberPlateSearchData;
}

type Search = Partial<NumberPlateSearchData> & {
  /** What is known of the car. A fact that the customer takes back goes before the answer comes. */
  filters: LookwellFilter[];
  question?: LookwellQuestion;
};

const readAnswer = (lookwell: LookwellResult) => ({
  lookwell,
  filters: (lookwell.result.filters ?? []).filter(({ type }) => type !== 'category'),
  question: getQuestion(lookwell),
});

/** The modification that a finished search has led to. */
const getVehicle = ({ query, result }: LookwellResult) =>
  result.answer && Number(query.vehicle) > 0 ? query.vehicle : undefined;

/** Leads from a number plate through the questions about its car to the exact modification. */
export function useNumberPlateSearch({
  onSetLookwell,
  onSetSelectVehicle,
  onSetNumberPlateCar,
  searchNumberPlateData,
}: NumberPlateSearchOptions) {
  const dispatch = useAppDispatch();
  const [search, setSearch] = useState<Search>({ filters: [] });
  const { lookwell, filters, question, numberPlate, numberPlateCar } = search;
  const [takenOver, setTakenOver] = useState<NumberPlateSearchData>();
  if (searchNumberPlateData !== takenOver) {
    setTakenOver(searchNumberPlateData);
    if (searchNumberPlateData) {
      setSearch({ ...searchNumberPlateData, ...readAnswer(searchNumberPlateData.lookwell) });
    }
  }
  /** Counts the plates, so that a late answer about one isn't taken for the next one's. */
  const plateCount = useRef(0);

  const tell = (error: unknown) => {
    if (!isGivenUp(error)) dispatch(showFailure(failureOf(error)));
  };

  const [askLookwell, { isFetching: isAsking }] = useLazyGetLookwellQuery();
  const [getVehicleByNumberPlate] = useGetVehicleByNumberPlateMutation();
  const [getModificationInfo, { currentData: info, isFetching: isLoadingModification }] =
    useLazyGetModificationInfoQuery();
  const vehicle = lookwell && getVehicle(lookwell);
  const modification = info?.id === vehicle ? info : undefined;

  const loadModification = useEffectEvent(async (id: number) => {
    const { error } = await getModificationInfo(id);
    if (error) tell(error);
  });
  useEffect(() => {
    const id = lookwell && getVehicle(lookwell);
    if (id) void loadModification(id);
  }, [lookwell]);

  const setSearchNumberPlateData = (data: NumberPlateSearchData) => {
    plateCount.current++;
    setSearch({ ...data, ...readAnswer(data.lookwell) });
  };

  const ask = async (action: string) => {
    const plate = plateCount.current;
    const { data: answer, error } = await askLookwell({ action });
    if (plate !== plateCount.current) return;
    if (!answer) {
      tell(error);
      return;
    }
    setSearch((before) => ({ ...before, ...readAnswer(answer) }));

    const modificationId = getVehicle(answer);
    if (numberPlate && modificationId && modificationId !== numberPlateCar?.modificationId) {
      // The register learns which of the plate's cars it is.
      void getVehicleByNumberPlate({ numberPlate, payload: { modificationId } });
    }
  };

  const smartSearchRemoveFilter = (filter: LookwellFilter) => {
    setSearch({
      ...search,
      lookwell: modification ? undefined : lookwell,
      filters: filters.filter((other) => other !== filter),
    });
    void ask(filter.action.clear);
  };

  const resetNumberPlateForm = () => {
    plateCount.current++;
    setSearch({ filters: [], numberPlate: '' });
  };

  const reportLookwell = useEffectEvent(onSetLookwell);
  const reportModification = useEffectEvent(onSetSelectVehicle);
  const reportCar = useEffectEvent(onSetNumberPlateCar);
  useEffect(() => reportLookwell(lookwell), [lookwell]);
  useEffect(() => reportModification(modification), [modification]);
  useEffect(() => reportCar(numberPlateCar), [numberPlateCar]);

  return {
    filters,
    question,
    numberPlate,
    numberPlateCar,
    modification,
    isAsking,
    isLoadingModification: vehicle !== undefined && isLoadingModification,
    setSearchNumberPlateData,
    smartSearchAction: ({ action }: LookwellOption) => void ask(action.select),
    smartSearchRemoveFilter,
    resetNumberPlateForm,
  };
}
