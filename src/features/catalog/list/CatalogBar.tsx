/*
 * Draws a row with a sort picker and a button that opens the filters, and reports both actions to
 * the parent. It keeps no state: the picker marks the entry that matches `sort`, so a choice shows
 * up once the parent passes the new order back. Without `sort` the picker is left out and the
 * filter button fills the row.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CatalogueSort } from '@/api/records/catalogue';
import { DEFAULT_SORTED_BY } from '@/config/constants';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { SelectInput } from '@/ui/SelectInput';

const SORTS: { id: CatalogueSort; name: string }[] = [
  DEFAULT_SORTED_BY,
  { id: 'price', name: 'Price: Low to High' },
  { id: '-price', name: 'Price: High to Low' },
];

interface Props {
  /** The current sort order. Missing if there is nothing to sort. */
  sort?: CatalogueSort;
  /**
   * Not called when the picker reports an empty choice.
   */
  onSort: (sort: CatalogueSort) => void;
  onPressFilters: () => void;
}

/** The bar at the foot of the catalogue. */
export function CatalogBar({ sort, onSort, onPressFilters }: Props) {
  // The inset is added to the bar's own padding, so an inset of 34 gives 44 below the buttons.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: PADDING + bottom }]}>
      {sort && (
        <SelectInput
          data={SORTS}
          value={SORTS.find(({ id }) => id === sort)}
          onValueChange={(chosen) => chosen && onSort(chosen.id)}
          buttonComponent={(open) => (
            <ButtonOutlined fullWidth title="SORT" icon="sort" onPress={open} />
          )}
          wrapStyle={styles.button}
        />
      )}
      <View style={styles.button}>
        <ButtonOutlined fullWidth title="FILTERS" icon="filter" onPress={onPressFilters} />
      </View>
    </View>
  );
}

const PADDING = 10;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 10,
    padding: PADDING,
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
    backgroundColor: '#fff',
  },
  button: { flex: 1 },
});
