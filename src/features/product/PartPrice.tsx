/*
 * Shows a price on one line, with the struck-through MRP below it and a saving badge beside it.
 * The MRP line needs both a positive `mrp` and a positive `saving`: either one left out defaults
 * to 0 and hides the line. The badge gets `saving` in any case, so a missing saving reaches it as
 * 0.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import type { Paise } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { SavingBadge } from '@/ui/SavingBadge';
import { Text } from '@/ui/Text';

interface Props {
  /**
   * Formatted with its paise, and shrunk to fit one line rather than wrapped.
   */
  price: Paise;
  /** The maximum retail price, shown when the price is below it. */
  mrp?: Paise;
  /** The saving against `mrp`, in percent. */
  saving?: number;
  /**
   * Goes to the price text alone and comes after `styles.price`, so it can override size and
   * colour without touching the MRP.
   */
  style?: StyleProp<TextStyle>;
}

/** A part's price in a list, and the saving. */
export const PartPrice = ({ price, mrp = 0, saving = 0, style }: Props) => (
  <View style={styles.row}>
    <View style={styles.prices}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.price, style]}>
        {formatMoney(price, { paise: true })}
      </Text>
      {mrp > 0 && saving > 0 && (
        <Text style={styles.mrp}>
          {'MRP: '}
          <Text style={styles.struck}>{formatMoney(mrp, { paise: true })}</Text>
        </Text>
      )}
    </View>
    <SavingBadge percent={saving} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    columnGap: 8,
    rowGap: 4,
  },
  prices: { flexShrink: 1 },
  price: { fontSize: 14, fontFamily: fonts.bold, color: '#000' },
  mrp: { fontSize: 11, color: colors.PRODUCT_LABEL },
  struck: { textDecorationLine: 'line-through' },
});
