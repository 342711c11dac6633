import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { metricsSearchResFilterClick } from '@/analytics/dataLayer';
import { push } from '@/api/navigationService';
import { SelectCarModal } from '@/features/vehicles/SelectCarModal';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getAggregationReset } from '@/store/partsActions';
import { selectPartsState } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { CategoryRedirectModal } from './CategoryRedirectModal';
import { EmptyCatalog } from './emptyCatalog/EmptyCatalog';
import { CatalogBar } from './list/CatalogBar';
import { createScrollMemory } from './list/createScrollMemory';
import { FilteredList } from './list/FilteredList';
import { LoadFailure } from './LoadFailure';
import { useCarReport } from './query/useCarReport';
import { useCatalogueList } from './query/useCatalogueList';
import { useSingleResult } from './query/useSingleResult';

/**
 * Whether the query has no filters: only a search text, a sort order, the page number and the page size.
 * The page then needs no bar, unless there are parts to sort.
 */
const isPlainSearch = (query: object) => 'searchQuery' in query && Object.keys(query).length < 5;

/** The parts that the catalogue's query finds. */
export function CatalogPage({ route: { params } }: ScreenProps<'Catalog'>) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { aggregation, categoryInfo } = useAppSelector(selectPartsState);
  const list = useCatalogueList(params?.pageType);
  const { rows, total, query, ownCar } = list;
  // A part for other cars must not open by itself: it may not fit the customer's car.
  useSingleResult(ownCar?.notice ? [] : rows);
  useCarReport(list);
  useEffect(() => () => void dispatch(getAggregationReset()), [dispatch]);

  // The list is unmounted while another screen covers the page: remember its scroll position.
  const [place] = useState(createScrollMemory);
  const [hasListed, setHasListed] = useState(false);
  if (rows.length > 0 && !hasListed) setHasListed(true);
  const hasList = rows.length > 0 || (hasListed && list.isListLoading);

  const openFilters = () => {
    push('CatalogFilters', {
      pageType: list.pageType,
      skipAggregation: !total,
      answerPartBrandId: params?.answerPartBrandId,
      ownCar: ownCar?.filters,
    });
    void metricsSearchResFilterClick();
  };
  const canSort = hasList && rows.length !== 1;
  const bar = (canSort || !isPlainSearch(query)) && (
    <CatalogBar
      sort={canSort ? query.sort : undefined}
      onSort={list.sortBy}
      onPressFilters={openFilters}
    />
  );

  const isEmpty = !hasList && !list.isLoading && !list.hasFailed;

  const draw = () => {
    if (hasList) {
      return (
        <>
          <FilteredList list={list} place={place} />
          {bar}
        </>
      );
    }
    if (list.isLoading) return <LoadingSpinner style={styles.filling} />;
    if (list.hasFailed) return <LoadFailure onRetry={list.loadAgain} />;
    return (
      <EmptyCatalog
        searchParameters={query}
        aggregation={aggregation}
        modificationInfo={list.car}
        redirectModification={ownCar?.car ?? undefined}
        filterButtonsComponent={bar}
      />
    );
  };
  return (
    <View style={styles.filling}>
      {/* Keep the empty state mounted behind other screens: its form may be half filled. */}
      {(isFocused || isEmpty) && draw()}
      <CategoryRedirectModal redirect={list.isStored ? categoryInfo?.custom_redirect : undefined} />
      <SelectCarModal />
    </View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
