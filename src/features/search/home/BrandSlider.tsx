/*
 * Shows brand logos in a row that moves on by itself, three at a time, until the customer drags
 * it. The query only triggers the loading here; the logos and the loading flag are read from the
 * catalogue state in the store. A press prepares the catalogue for that brand and then opens it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { FirebaseService } from '@/analytics/FirebaseService';
import { DAY } from '@/api/cacheLifetimes';
import { useGetBrandsQuery } from '@/api/catalogApi';
import { push } from '@/api/navigationService';
import type { FeaturedBrand } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCatalogState } from '@/store/selectors';
import { FlatList, type FlatListRef } from '@/ui/FlatList';
import { ImageView } from '@/ui/ImageView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { PressableView } from '@/ui/PressableView';
import { sectionStyles } from './sectionStyles';

const ITEM_SIZE = 85;
/** How many logos fill the window. */
const SHOWN = 3;
const MARGIN = 10;
/**
 * How long a group of logos stays before the row moves on.
 */
const STAY_MS = 5000;

const pageType = AGGREGATION_PAGE_TYPE.BRAND;

/** The logos of the brands that the shop features, each leading to its parts. */
export function BrandSlider() {
  const dispatch = useAppDispatch();
  const { brands, brandsLoading } = useAppSelector(selectCatalogState);
  // The result is not used here, but without this call the component would not ask for the brands.
  useGetBrandsQuery(undefined, { refetchOnMountOrArgChange: DAY, refetchOnReconnect: true });

  const { width } = useWindowDimensions();
  // Three logos with their gaps fill the window less its margins. At a width of 395 the gap is
  // (395 - 20 - 255) / 3 = 40, a step is 125, and three steps are 375. The side padding is 10 + 20
  // = 30, so the fourth logo starts at 405 and, after scrolling by 375, stands at 30 just like the
  // first.
  const gap = (width - 2 * MARGIN - SHOWN * ITEM_SIZE) / SHOWN;
  const step = ITEM_SIZE + gap;
  const isStill = useReducedMotion();
  const list = useRef<FlatListRef<FeaturedBrand>>(null);
  const [first, setFirst] = useState(0);
  // Never set back to false: after one drag the row stays under the customer's control until the
  // component is mounted again.
  const [wasDragged, setWasDragged] = useState(false);
  // Each timer fires once. Storing the new position runs the effect again, which starts the next
  // timer. With three brands or fewer the position stays 0, so the chain ends until a dependency
  // changes, such as the number of brands.
  useEffect(() => {
    if (wasDragged || isStill) return;
    const timer = setTimeout(() => {
      // With seven brands the positions are 0, 3, 6 and then 0 again.
      const next = first + SHOWN < brands.length ? first + SHOWN : 0;
      list.current?.scrollToOffset({ offset: next * step });
      setFirst(next);
    }, STAY_MS);
    // Drops the pending move when a drag starts, so the row doesn't scroll away under the finger,
    // and also on unmount.
    return () => clearTimeout(timer);
  }, [first, step, brands.length, wasDragged, isStill]);

  const open = (brand: FeaturedBrand) => {
    void FirebaseService.logEvent('search_by_brand', { brand });
    dispatch(setShouldShowSelectCarModal(true));
    const query = { 'filter[brand]': [brand.id] };
    // The query is dispatched before the screen is pushed, and both get the same page type.
    dispatch(prepareCatalogue(query, { pageType, optimizeForCatalog: true }));
    push('Catalog', { pageType });
  };
  return (
    <View style={sectionStyles.section}>
      <PageTitle startText="Brands we" endText="Trust" style={sectionStyles.title} />
      {brands.length > 0 ? (
        <FlatList
          ref={list}
          horizontal
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          data={brands}
          keyExtractor={({ id }) => String(id)}
          getItemLayout={(_, index) => ({ length: step, offset: step * index, index })}
          contentContainerStyle={[styles.row, { gap, paddingHorizontal: MARGIN + gap / 2 }]}
          onScrollBeginDrag={() => setWasDragged(true)}
          renderItem={({ item }) => (
            <PressableView role="link" aria-label={item.name} onPress={() => open(item)}>
              <ImageView image={item.main_image} prefix={MEDIA_URL.base} style={styles.logo} />
            </PressableView>
          )}
        />
      ) : (
        brandsLoading && <LoadingSpinner size="small" style={styles.row} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 95 },
  logo: { width: ITEM_SIZE, height: ITEM_SIZE, borderRadius: 2 },
});
