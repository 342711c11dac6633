/*
 * Sends an analytics event for a query's exact car as soon as the screen has focus and the details
 * that belong to the event are there.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import { useAppSelector } from '@/store/hooks';
import { selectCategoryInfo } from '@/store/selectors';

interface List {
  query: SearchParameters;
  car: ModificationInfo | null;
  pageType?: PageType;
}

/** Reports the exact car that a list is for, once for each query. */
export function useCarReport({ query, car, pageType }: List): void {
  const isFocused = useIsFocused();
  const { categoryInfo } = useAppSelector(selectCategoryInfo);
  const reported = useRef<SearchParameters>(undefined);
  const category = query['filter[category]'];
  // The store may still hold the details of another category, so wait until the ids match. A query
  // without a category has nothing to wait for.
  const isKnown = car && (!category || category === categoryInfo?.id);
  useEffect(() => {
    if (!isFocused || !isKnown || query === reported.current) return;
    // Kept in a ref, as changing it needs no render. Regaining focus with the same query object
    // reports nothing.
    reported.current = query;
    AnalyticsService.viewModification(car, query, pageType, categoryInfo);
  }, [isFocused, isKnown, query, car, pageType, categoryInfo]);
}
