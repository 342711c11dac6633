/*
 * Renders a horizontal strip of chips, one for each kind of filter that has a text, and before
 * them a SELECT CAR chip when the query names no vehicle. The texts come from the query, combined
 * with names from the props and the store. Pressing a chip opens the filter screen at that kind
 * and hands over `ownCar` and `pageType`, so that screen knows the customer's car even if the
 * query was widened.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { Aggregation, PageType, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import { SelectedFilterListItem } from '@/features/vehicles/SelectedFilterListItem';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';
import { useAppSelector } from '@/store/hooks';
import { selectCatalogState, selectPartsState } from '@/store/selectors';
import { selectVehiclesState } from '@/store/vehiclesSlice';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import { FILTER_KINDS, getFilterTexts, type FilterKind } from './getFilterTexts';

interface Props {
  aggregation: Aggregation | null;
  /** The query whose filters are shown. */
  searchParameters: SearchParameters;
  /** The query's exact car. */
  car: ModificationInfo | null;
  /**
   * The page type of this list, passed on to the filter screen. Whether the car sheet is about to
   * open depends on the stored one instead.
   */
  pageType?: PageType;
  /** The filters for the car that the customer has chosen, if the query was widened to other cars. */
  ownCar?: SearchParameters;
}

/** What the catalogue is filtered by. Each chip opens its filter. */
export function SelectedFiltersList({
  aggregation,
  searchParameters,
  car,
  pageType,
  ownCar,
}: Props) {
  const navigation = useNavigation();
  const { name: routeName } = useRoute();
  const { carMakers, modelLines } = useAppSelector(selectVehiclesState);
  const { brands, shouldShowSelectCarModal } = useAppSelector(selectCatalogState);
  const { brandInfo, pageType: storedPageType } = useAppSelector(selectPartsState);
  // Gathers the places where a filter's name can be found, as the query itself holds ids for the
  // car, category and brand.
  const names = { aggregation, car, carMakers, modelLines, brands, brandInfo };
  const texts = getFilterTexts(searchParameters, names);

  // Don't show SELECT CAR if the sheet that asks for the car is about to open by itself.
  const willAskForCar = shouldShowSelectCarModal && storedPageType !== AGGREGATION_PAGE_TYPE.BRAND;
  // The chip is limited to the `Catalog` route. With just a category text and no sheet due, that
  // route shows SELECT CAR and then the category; another route shows the category alone.
  const canChooseCar = !texts.vehicle && !willAskForCar && routeName === 'Catalog';
  const onPressFilterItem = (tab: FilterKind) => {
    // A double tap would open two screens.
    if (navigation.isFocused()) push('CatalogFilters', { tab, ownCar, pageType });
  };

  // The chips keep the order of `FILTER_KINDS`, whatever the order of the filters in the query.
  const shownKinds = FILTER_KINDS.filter((kind) => texts[kind]);
  // Return only after all hooks have run, as their order must not change between renders. Without
  // this, an empty strip would still take up its top padding.
  if (shownKinds.length === 0 && !canChooseCar) return null;
  return (
    <ScrollView
      horizontal
      alwaysBounceHorizontal={false}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {canChooseCar && (
        <View>
          <Text style={styles.caption}>{'\u00a0'}</Text>
          <SelectedFilterListItem
            value="SELECT CAR"
            containerStyle={styles.selectCar}
            style={styles.selectCarText}
            onPress={() => onPressFilterItem('vehicle')}
          />
        </View>
      )}
      {shownKinds.map((kind) => (
        <View key={kind}>
          <Text style={styles.caption}>{kind.toUpperCase()}</Text>
          <SelectedFilterListItem
            value={(texts[kind] ?? '').toUpperCase()}
            onPress={() => onPressFilterItem(kind)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * `flexGrow: 0` stops the strip from filling the free height of the page. The SELECT CAR chip has
 * a blank caption in the same style, so that it lines up with the chips that have a visible one.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  content: { gap: 10, paddingHorizontal: 10, paddingTop: 8 },
  caption: {
    marginBottom: 3,
    fontSize: 10,
    fontFamily: fonts.semiBold,
    color: colors.MENU_ICON,
  },
  selectCar: { backgroundColor: colors.FREE_DELIVERY_LABEL_BACKGROUND },
  selectCarText: { color: '#fff' },
});
