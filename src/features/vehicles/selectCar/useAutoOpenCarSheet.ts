import { skipToken } from '@reduxjs/toolkit/query';
import { useEffect, useState } from 'react';
import { catalogApi } from '@/api/catalogApi';
import type { NamedRecord } from '@/api/records/vehicles';
import { useIsUncovered } from '@/features/catalog/useIsUncovered';
import { useAppSelector } from '@/store/hooks';
import { selectPartsState, selectShouldShowSelectCarModal } from '@/store/selectors';
import { toCarFacetArgs } from '../useCatalogueCarLists';
import { shouldAskForCar } from './shouldAskForCar';

/**
 * Whether a screen's car sheet is visible. Unless `isManual` is set, it opens by itself when the catalogue
 * needs a car: at most once for each category, and only if there are makers to choose from.
 */
export function useAutoOpenCarSheet(isManual: boolean) {
  const isInFront = useIsUncovered();
  const isArmed = useAppSelector(selectShouldShowSelectCarModal);
  const parts = useAppSelector(selectPartsState);
  const { searchParameters } = parts;
  const category = searchParameters['filter[category]'];
  const [isVisible, setIsVisible] = useState(false);
  const [opened, setOpened] = useState<{ category?: number; makers: NamedRecord[] }>();

  const isWanted =
    !isManual && isInFront && isArmed && category !== opened?.category && shouldAskForCar(parts);
  const { params } = toCarFacetArgs('carMaker', searchParameters);
  const { currentData } = catalogApi.useGetAggregationQuery(
    isWanted ? { params: { ...params, pageType: undefined } } : skipToken,
  );
  const makers = currentData?.car_maker;
  if (isWanted && makers?.length) {
    setOpened({ category, makers });
    setIsVisible(true);
  }

  // Hide the sheet when something covers the screen, and when the category changes.
  useEffect(() => () => setIsVisible(false), [isInFront, category]);

  return { isVisible, setIsVisible, makersWithParts: opened?.makers };
}
