import { useEffect, useState } from 'react';
import { navigate } from '@/api/navigationService';
import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import { showErrorBody } from '@/api/showErrorBody';
import type { ScreenProps } from '@/navigation/routes';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { receivePartsFetched, setAggregationPageType } from '@/store/partsActions';
import { selectPartsState } from '@/store/selectors';
import { isLastCategory } from '../isLastCategory';
import { followReplacement } from '../query/followReplacement';
import { isNotFound } from '../query/isNotFound';
import { useNextTick } from '../query/useNextTick';
import { useQueryCar } from '../query/useQueryCar';
import { useScreenQuery } from '../query/useScreenQuery';
import { requestFacets } from '../requestFacets';
import { useIsUncovered } from '../useIsUncovered';

const { CATEGORY } = AGGREGATION_PAGE_TYPE;

/** The direct subcategories of a category. */
export const getSubcategories = (categories: Aggregation['category'], id: number | undefined) =>
  (categories ?? []).filter(({ parent_id }) => id !== undefined && parent_id === id);

/**
 * The facets of a category screen. `aggregation` is null until the category is known to have subcategories:
 * a category without any is replaced by its parts list.
 */
export function useCategories({ route, navigation }: ScreenProps<'CatalogCategories'>) {
  const dispatch = useAppDispatch();
  const isInFront = useIsUncovered();
  const parts = useAppSelector(selectPartsState);
  const { query, isStored, storeQuery } = useScreenQuery();
  const { car } = useQueryCar(query);
  // Keep the screen's own facets: screens opened from here replace those in the store.
  const [aggregation, setAggregation] = useState<Aggregation | null>(null);
  const [triedIds, setTriedIds] = useState<(number | undefined)[]>([]);

  /** Stores the query and fetches its facets, but not the parts list. */
  const loadFacets = (newQuery: SearchParameters) => {
    dispatch(setAggregationPageType(CATEGORY));
    storeQuery(newQuery, { pageType: CATEGORY, fetchList: false });
    dispatch(requestFacets({ searchParams: newQuery, optimizeForCatalog: true }));
  };
  const openList = () => {
    storeQuery(query, { pageType: CATEGORY });
    dispatch(requestFacets({ searchParams: query, optimizeForCatalog: true }));
    dispatch(setShouldShowSelectCarModal(true));
    navigation.replace('Catalog');
  };

  const isEmpty = Object.keys(query).length === 0;
  const wanted = (isEmpty && route.params?.searchParams) || query;
  // A link may open this screen without a category: open the parts list instead.
  const hasCategory = wanted['filter[category]'] !== undefined;
  useNextTick(isInFront && !hasCategory, openList);
  useNextTick(isInFront && hasCategory && (isEmpty || !isStored), () => loadFacets(wanted));

  // This screen stores its query without requesting the parts. On the way back, mark them as fetched, so
  // that no other screen waits for them.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (data.action.type !== 'REPLACE') dispatch(receivePartsFetched());
      }),
    [navigation, dispatch],
  );

  const isLoading = parts.aggregationFetching || parts.categoryInfoFetching;
  const isGone = isNotFound(parts.categoryInfoError);
  const hasNewResponse =
    isGone || (parts.aggregation !== null && parts.aggregation !== aggregation);
  useNextTick(isInFront && isStored && !isEmpty && !isLoading && hasNewResponse, () => {
    if (parts.categoryInfoError && isGone) {
      dispatch(showErrorBody(parts.categoryInfoError));
      navigate('Home');
      return;
    }
    const category = query['filter[category]'];
    const moved = followReplacement(query, parts.categoryInfo, triedIds);
    if (moved !== query) {
      setTriedIds([...triedIds, category]);
      loadFacets(moved);
      return;
    }

    const categories = parts.aggregation?.category;
    const hasGrid =
      !isLastCategory(categories, category) && getSubcategories(categories, category).length > 0;
    if (hasGrid) {
      setAggregation(parts.aggregation);
      return;
    }
    openList();
  });

  return {
    query,
    car,
    aggregation,
    hasFailed: !aggregation && !parts.aggregationFetching && parts.aggregationError !== null,
    loadAgain: () => loadFacets(query),
  };
}
