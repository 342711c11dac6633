import { useEffect, useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { CAR_LEVELS, type CarChoice } from './CarChoice';
import type { CarLists } from './useCarLists';

/** The ids of a car, as far as it is known. */
export interface PreselectedCar {
  carMaker?: number;
  modelLine?: number;
  year?: number;
  modification?: number;
}

/**
 * Preselects a known car in a form, level by level as the lists load. Call the returned function when the
 * customer changes the form: it ends the preselection until another car is given.
 */
export function usePreselectedCar(
  { getValues, setValue }: UseFormReturn<CarChoice>,
  lists: CarLists,
  { carMaker, modelLine, year, modification }: PreselectedCar = {},
) {
  const ids = { car_maker: carMaker, model_line: modelLine, year, modification };
  const car = JSON.stringify(ids);
  const [endedFor, setEndedFor] = useState<string>();

  useEffect(() => {
    const level = CAR_LEVELS.find((name) => !getValues(name));
    if (!level || endedFor === car) return;
    const record = lists[level].data.find(({ id }) => id === ids[level]);
    if (record) setValue(level, record);
  });

  return () => setEndedFor(car);
}
