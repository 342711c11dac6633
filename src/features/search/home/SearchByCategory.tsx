/*
 * Shows the categories held in the catalog state as a horizontal row and opens the chosen one. The
 * query hook is called just to get them loaded: its result isn't read here, and the row is drawn
 * from the store. Choosing a category clears the state of earlier searching, requests facets for
 * the category and opens its page with the same search parameters. With no categories yet, a
 * spinner takes the row's place while they load.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { FirebaseService } from '@/analytics/FirebaseService';
import { DAY } from '@/api/cacheLifetimes';
import { useGetCategoriesQuery } from '@/api/catalogApi';
import { push } from '@/api/navigationService';
import type { Category } from '@/api/records/parts';
import { requestFacets } from '@/features/catalog/requestFacets';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetPartsState } from '@/store/partsActions';
import { selectCatalogState } from '@/store/selectors';
import { clearModificationInfo } from '@/store/vehiclesSlice';
import { FlatList } from '@/ui/FlatList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { CategoryListItem } from './CategoryListItem';
import { sectionStyles } from './sectionStyles';

interface Props {
  /** A ref to the row of categories. It is null until there are any. */
  anchor: Ref<View>;
  /**
   * Goes to the outer view, which is there from the first render, unlike the row that the anchor
   * refers to.
   */
  onLayout: ViewProps['onLayout'];
}

/** The top categories of parts. Those of the last visit are shown until new ones have loaded. */
export function SearchByCategory({ anchor, onLayout }: Props) {
  const dispatch = useAppDispatch();
  const { categories, categoriesLoading } = useAppSelector(selectCatalogState);
  // Categories in the query cache are fetched again on mount if they are older than DAY, and also
  // when the connection comes back.
  useGetCategoriesQuery(undefined, { refetchOnMountOrArgChange: DAY, refetchOnReconnect: true });

  const open = (category: Category) => {
    const searchParams = { 'filter[category]': category.id };
    void FirebaseService.logEvent('search_by_category', { category });
    dispatch(setShouldShowSelectCarModal(true));
    // The resets come before requestFacets, since a reset after it could wipe what the request has
    // already put in the store. The page is then pushed without waiting for the facets.
    dispatch(resetPartsState());
    dispatch(clearModificationInfo());
    dispatch(requestFacets({ searchParams, optimizeForCatalog: true }));
    push('CatalogCategories', { searchParams });
  };
  return (
    <View style={sectionStyles.section} onLayout={onLayout}>
      <PageTitle startText="Search by" endText="Category" style={sectionStyles.title} />
      {categories.length > 0 ? (
        <View ref={anchor} collapsable={false}>
          <FlatList
            horizontal
            bounces={false}
            overScrollMode="never"
            showsHorizontalScrollIndicator={false}
            data={categories}
            keyExtractor={({ slug }) => slug}
            initialNumToRender={5}
            contentContainerStyle={sectionStyles.row}
            renderItem={({ item }) => <CategoryListItem item={item} onPress={() => open(item)} />}
          />
        </View>
      ) : (
        categoriesLoading && <LoadingSpinner size="small" style={styles.spinner} />
      )}
    </View>
  );
}

/**
 * Holds a height for the row while the spinner shows, so that what follows moves less when the
 * categories appear.
 */
const styles = StyleSheet.create({ spinner: { height: 170 } });
