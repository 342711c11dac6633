/*
 * Draws the subcategories of the query's category as a grid, between the selected filters and a
 * button for more filters. `useCategories` supplies the query, the car and the facets. A tap on a
 * tile builds new search parameters from them and opens either another level of this same route or
 * the parts list. Both handlers dispatch to the store before they navigate.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { metricsSearchResFilterClick } from '@/analytics/dataLayer';
import { push } from '@/api/navigationService';
import type { FacetCategory } from '@/api/records/catalogue';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch } from '@/store/hooks';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { OemCatalogButton } from './car/OemCatalogButton';
import { VehicleNote } from './car/VehicleNote';
import { CatalogCategoriesGrid } from './categories/CatalogCategoriesGrid';
import { getSubcategories, useCategories } from './categories/useCategories';
import { LoadFailure } from './LoadFailure';
import { omitFilters } from './query/pickFilters';
import { requestFacets } from './requestFacets';
import { SelectedFiltersList } from './selectedFilters/SelectedFiltersList';
import { replaceSearchParameters } from './setSearchParameters';

/** One level of the category tree: the subcategories of the chosen category. */
export function CatalogPageCategories(props: ScreenProps<'CatalogCategories'>) {
  const pageType = props.route.params?.pageType;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  const { query, car, aggregation, hasFailed, loadAgain } = useCategories(props);
  // The early returns stand below the hooks, which must run in the same order on each render. An
  // unfocused screen draws nothing but stays mounted, so `useCategories` keeps its facets for the
  // way back.
  if (!isFocused) return null;
  // Failure is tested first: `aggregation` is null then too, and the spinner would hide the retry
  // button.
  if (hasFailed) return <LoadFailure onRetry={loadAgain} />;
  if (!aggregation) return <LoadingSpinner style={styles.loading} />;

  const openCategory = ({ id }: FacetCategory) => {
    // The offset belongs to the old category's list and would skip parts of the new one. Other
    // filters carry over, and `id` wins over the old category because it is spread last.
    const searchParams = { ...omitFilters(query, ['page[offset]']), 'filter[category]': id };
    // If no facet has this `id` as its `parent_id`, the length is 0 and the parts list opens. With
    // one or more children, the next level of categories opens instead.
    const hasList = getSubcategories(aggregation.category, id).length === 0;
    if (hasList) dispatch(requestFacets({ searchParams, optimizeForCatalog: true }));
    dispatch(replaceSearchParameters(searchParams, 'category', hasList));
    push(hasList ? 'Catalog' : 'CatalogCategories');
  };
  const openFilters = () => {
    dispatch(requestFacets({ searchParams: query, selectCategoryNotLast: true }));
    push('CatalogFilters', { pageType, skipAggregation: true });
    void metricsSearchResFilterClick();
  };
  return (
    <View style={styles.page}>
      <SelectedFiltersList
        aggregation={aggregation}
        searchParameters={query}
        car={car}
        pageType={pageType}
      />
      {car && (
        <View style={styles.oem}>
          <OemCatalogButton car={car} />
        </View>
      )}
      <VehicleNote query={query} />
      <CatalogCategoriesGrid
        categories={getSubcategories(aggregation.category, query['filter[category]'])}
        onPress={openCategory}
      />
      <View style={[styles.filters, { bottom: bottom + 8 }]}>
        <ButtonOutlined
          fullWidth
          title="FILTERS"
          icon="filter"
          textStyle={styles.filtersText}
          onPress={openFilters}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 8 },
  loading: { marginTop: 10 },
  oem: { marginHorizontal: 10 },
  filters: { position: 'absolute', left: 10, right: 10 },
  filtersText: { fontSize: 12 },
});
