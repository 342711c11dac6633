/*
 * Draws one value with its count and check mark, and reports a press by id. It keeps no state: the
 * owner decides whether the id is added or removed, and passes the result back as `selected`.
 */
import { Keyboard, StyleSheet } from 'react-native';
import type { FacetEntry } from '@/api/records/catalogue';
import { CheckMark } from '@/ui/CheckMark';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  item: FacetEntry;
  selected: boolean;
  onChange: (id: number) => void;
}

/** One value that the catalogue can be narrowed to, with how many parts have it. */
export function CheckboxListItem({ item, selected, onChange }: Props) {
  // Both colours must be six-digit hex values, because the count's colour is made by adding two
  // alpha digits: 99 is 153 of 255, or 60% opaque.
  const color = selected ? colors.PRIMARY : colors.FILTER_CHECKBOX_LABEL;
  // The keyboard may still be open from the search field above the list.
  const toggle = () => {
    Keyboard.dismiss();
    onChange(item.id);
  };
  return (
    <Pressable role="checkbox" aria-checked={selected} onPress={toggle} style={styles.row}>
      <Text style={[styles.name, { color }]}>
        {`${item.name} `}
        <Text style={[styles.quantity, { color: `${color}99` }]}>{`(${item.quantity})`}</Text>
      </Text>
      <CheckMark checked={selected} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 40,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  name: { flex: 1, fontSize: 13, lineHeight: 17, fontFamily: fonts.medium },
  quantity: { fontSize: 11 },
});
