/*
 * Shows the values of a filter as checkboxes below a search field. The owner holds the selection;
 * this component holds the search text and a snapshot of the sorted rows. Until the customer
 * types, a list with `needSeparatorSelected` shows that snapshot; otherwise it shows `data` in its
 * own order, narrowed by the text. A press goes to the owner as an id, and the new selection
 * changes the check marks but not the order.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { byName } from '@/api/catalog/byName';
import type { FacetEntry } from '@/api/records/catalogue';
import { colors } from '@/ui/colors';
import { FlashList } from '@/ui/FlashList';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { renderKeyboardAwareScroll } from '@/ui/renderKeyboardAwareScroll';
import { TextInput } from '@/ui/TextInput';
import { CheckboxListItem } from './CheckboxListItem';

interface Props {
  data: FacetEntry[];
  selectedItems: number[];
  /** The name of the filter, for the placeholder of the search field. */
  type?: 'Brand' | 'Class';
  /** Lists the selected values first, with a line below them if there are more than three. */
  needSeparatorSelected?: boolean;
  onChange: (id: number) => void;
}

/**
 * The line below the selected values appears from the fourth one on.
 */
const FEW = 3;

/**
 * Returns `data` along with the rows, so that the caller can tell when the snapshot is out of
 * date.
 */
function getRows(data: FacetEntry[], selected: number[]) {
  const isSelected = ({ id }: FacetEntry) => selected.includes(id);
  // Sorts a copy, as `data` belongs to the owner. If only `a` is selected, the difference is 0 - 1
  // = -1 and `a` goes first; if both or neither are, it is 0 and the name decides.
  const rows = [...data].sort(
    (a, b) => Number(isSelected(b)) - Number(isSelected(a)) || byName(a, b),
  );
  // The selected rows are at the front, so with four of them the last is `rows[3]`.
  const count = rows.filter(isSelected).length;
  return { data, rows, lastSelected: count > FEW ? rows[count - 1] : undefined };
}

/** The values of one filter, of which any number can be chosen. */
export function CheckboxList({
  data,
  selectedItems,
  type,
  needSeparatorSelected = false,
  onChange,
}: Props) {
  // Sort the rows only when `data` changes, so that a row doesn't move when it is selected.
  const [start, setStart] = useState(() => getRows(data, selectedItems));
  // Setting state while rendering makes React render again at once, before the old rows are shown.
  // The check ends the loop, since the new snapshot holds this `data`. An owner that passes a new
  // array each time would have the rows sorted anew each time.
  if (data !== start.data) setStart(getRows(data, selectedItems));
  // Undefined until the field is first edited. Clearing it gives an empty string, which matches
  // every name but doesn't bring the sorted rows back.
  const [searchText, setSearchText] = useState<string>();

  const matches = data.filter(({ name }) =>
    name.toLowerCase().includes(searchText?.toLowerCase() ?? ''),
  );
  const found = matches.length > 0 ? matches : data;
  const isSorted = needSeparatorSelected && searchText === undefined;
  return (
    <View style={styles.panel}>
      <View style={styles.search}>
        <Icons name="search" width={20} height={20} fill={colors.MENU_ICON} />
        <TextInput
          value={searchText ?? ''}
          onChangeText={setSearchText}
          placeholder={['Filter', type].filter(Boolean).join(' ')}
          placeholderTextColor={colors.MENU_ICON}
          autoCorrect={false}
          style={styles.input}
        />
        {searchText && (
          <Pressable
            role="button"
            aria-label="Clear"
            hitSlop={12}
            onPress={() => setSearchText('')}
          >
            <Icons name="cross" width={16} height={16} fill={colors.MENU_ICON} />
          </Pressable>
        )}
      </View>
      <HorizontalLine />
      <FlashList
        data={isSorted ? start.rows : found}
        extraData={selectedItems}
        keyExtractor={({ id }) => String(id)}
        renderScrollComponent={renderKeyboardAwareScroll}
        renderItem={({ item }) => (
          <>
            <CheckboxListItem
              item={item}
              selected={selectedItems.includes(item.id)}
              onChange={onChange}
            />
            {isSorted && item === start.lastSelected && <HorizontalLine />}
          </>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 12,
  },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: 13, color: colors.PRIMARY },
});
