import { useState } from 'react';
import { hasValue } from '@/api/catalog/hasValue';
import { useLazyGetAggregationPartsQuery } from '@/api/catalogApi';
import type { SearchParameters } from '@/api/records/catalogue';
import { toCarFilters, type SelectedCar } from '@/features/vehicles/SelectedCar';
import type { ScreenProps } from '@/navigation/routes';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPartsState } from '@/store/selectors';
import { clearModificationInfo } from '@/store/vehiclesSlice';
import { getAggregationParams } from '../getAggregationParams';
import { isLastCategory } from '../isLastCategory';
import { CAR_FILTERS, omitFilters, pickFilters } from '../query/pickFilters';
import { useNextTick } from '../query/useNextTick';
import { requestFacets } from '../requestFacets';
import type { CatalogRoutes } from '../routes';
import { replaceSearchParameters } from '../setSearchParameters';
import { useIsUncovered } from '../useIsUncovered';
import { getResetQuery } from './getResetQuery';
import { isUsableRange, type PriceRange } from './priceRange';

type ListFilter = 'filter[oem]' | 'filter[brand]' | 'filter[family]';

/** Filters for parts only. If one of them is set, APPLY opens the parts list, not the categories. */
const PART_FILTERS = [
  'filter[brand]',
  'filter[family]',
  'filter[oem]',
  'filter[price][from]',
  'filter[price][to]',
  'filter[damaged]',
  'filter[bestOffer]',
  'filter[fulfilledByTarvel]',
  'filter[freeDelivery]',
] satisfies (keyof SearchParameters)[];

function createDraft(query: SearchParameters, answerBrandId: number): SearchParameters {
  const draft = omitFilters(query, ['page[offset]', 'page[limit]', 'sort']);
  const brands = draft['filter[brand]'] ?? [];
  if (!answerBrandId || brands.map(Number).includes(answerBrandId)) return draft;
  return { ...draft, 'filter[brand]': [...brands, answerBrandId] };
}

/**
 * The catalogue's query as the filter screen changes it. The catalogue gets it when the customer
 * applies it; a category and an exact car apply at once.
 */
export function useFilterDraft(
  { skipAggregation, answerPartBrandId, ...params }: NonNullable<CatalogRoutes['CatalogFilters']>,
  navigation: ScreenProps<'CatalogFilters'>['navigation'],
) {
  const dispatch = useAppDispatch();
  const isInFront = useIsUncovered();
  const parts = useAppSelector(selectPartsState);
  const { aggregation, searchParameters: query } = parts;
  const pageType = params.pageType ?? parts.pageType;
  const [draft, setDraft] = useState(() =>
    createDraft(query, skipAggregation ? 0 : Number(answerPartBrandId)),
  );
  // The price range as typed. The draft gets only a valid one.
  const [price, setPrice] = useState({
    min: draft['filter[price][from]'] ?? 0,
    max: draft['filter[price][to]'] ?? 0,
  });
  const [isPriceUsable, setIsPriceUsable] = useState(true);
  /**
   * Car filters that the catalogue dropped because they matched nothing. `apply` adds them back: the new
   * filters may match.
   */
  const [ownCar, setOwnCar] = useState(params.ownCar);

  const categories = aggregation?.category;
  const isLast = (category?: number) => isLastCategory(categories, category);
  /** False until the categories have loaded: this may be a leaf category, which needs all facets. */
  const hasSubcategories = (category?: number) => Boolean(categories?.length) && !isLast(category);
  const [fetchFacets, request] = useLazyGetAggregationPartsQuery();
  const loadFacets = () => {
    const facets = getAggregationParams({
      searchParams: query,
      selectedParams: draft,
      pageType,
      selectCategoryNotLast: hasSubcategories(query['filter[category]']),
    });
    void fetchFacets({ params: facets, merge: true });
  };
  const needsFacets = !skipAggregation && request.isUninitialized && !parts.aggregationFetching;
  useNextTick(isInFront && needsFacets, loadFacets);

  /** Applies a query: opens its parts list, or the subcategories of its category. */
  const open = (newQuery: SearchParameters, { isNewCar = false } = {}) => {
    // Ignore the second half of a double tap: the first half has replaced this screen.
    if (!navigation.isFocused()) return;
    const category = newQuery['filter[category]'];
    const hasList =
      isLast(category) ||
      Boolean(newQuery.searchQuery) ||
      pageType !== AGGREGATION_PAGE_TYPE.CATEGORY ||
      PART_FILTERS.some((key) => hasValue(newQuery[key]));
    const facets = {
      searchParams: newQuery,
      pageType,
      optimizeForCatalog: true,
      refresh: isNewCar,
      isModificationLink: isNewCar,
      selectCategoryNotLast: hasSubcategories(category),
      merge: !isNewCar,
    };
    dispatch(requestFacets(facets));
    dispatch(replaceSearchParameters(newQuery, pageType, hasList));
    navigation.replace(hasList ? 'Catalog' : 'CatalogCategories');
  };

  return {
    draft,
    pageType,
    price,
    isPriceUsable,
    /** The first facets are still loading. A later refetch keeps them on the screen. */
    isLoading: !(aggregation && request.data) && (parts.aggregationFetching || request.isFetching),
    loadFacets,
    apply: () => open({ ...draft, ...ownCar, sort: query.sort }),
    reset: () => open(getResetQuery(query, pageType)),
    toggle: (filter: ListFilter, id: number) => {
      const ids = draft[filter] ?? [];
      const newIds = ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];
      setDraft({ ...draft, [filter]: newIds });
    },
    setPrice: (range: PriceRange) => {
      setPrice(range);
      const isUsable = isUsableRange(range);
      setIsPriceUsable(isUsable);
      if (!isUsable) return;
      const { min, max } = range;
      setDraft({ ...draft, 'filter[price][from]': min, 'filter[price][to]': max });
    },
    chooseCar: (car: SelectedCar) => {
      const newDraft = { ...draft, ...toCarFilters(car) };
      setDraft(newDraft);
      setOwnCar(undefined);
      if (car.modificationId) open({ ...newDraft, sort: query.sort }, { isNewCar: true });
    },
    chooseCategory: (id: number) => {
      const isBargainHunt = draft['filter[damaged]'] || draft['filter[bestOffer]'];
      const kept = pickFilters(draft, [
        'filter[damaged]',
        'filter[bestOffer]',
        ...(isBargainHunt || pageType === AGGREGATION_PAGE_TYPE.BRAND
          ? (['filter[brand]'] as const)
          : []),
        ...CAR_FILTERS,
      ]);
      dispatch(clearModificationInfo());
      open({ ...kept, ...ownCar, 'filter[category]': id });
    },
  };
}
