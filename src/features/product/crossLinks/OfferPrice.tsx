/*
 * Lays out the price of a part's offer, with the MRP below it on request and a badge for the
 * saving beside it. It is a pure function of its props, and without an offer price it renders
 * nothing at all.
 */
import { StyleSheet, View } from 'react-native';
import type { CrossLinkPart } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { SavingBadge } from '@/ui/SavingBadge';
import { Text } from '@/ui/Text';

interface Props {
  /**
   * Only the three offer fields are read from it.
   */
  part: CrossLinkPart;
  /** Shows the maximum retail price too. */
  showMrp?: boolean;
}

/** What the best offer for a linked part costs, and what it saves. */
export function OfferPrice({ part, showMrp = false }: Props) {
  // The MRP needs both `showMrp` and a saving above 0: at 0 percent it is left out even if it was
  // asked for.
  const { offerPrice, offerMrp, offerSafePercent } = part;
  // A price of 0 is treated like a missing one, so a part without an offer doesn't appear to cost
  // nothing.
  if (!offerPrice) return null;
  return (
    <View style={styles.row}>
      <View style={styles.prices}>
        <Text style={styles.price}>{formatMoney(offerPrice, { paise: true })}</Text>
        {showMrp && offerSafePercent > 0 && (
          <Text style={styles.mrp}>
            {'MRP: '}
            <Text style={styles.struck}>{formatMoney(offerMrp, { paise: true })}</Text>
          </Text>
        )}
      </View>
      <SavingBadge percent={offerSafePercent} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  prices: { flexShrink: 1 },
  price: { fontSize: 14, fontFamily: fonts.bold, color: '#000' },
  mrp: { fontSize: 11, color: colors.PRODUCT_LABEL },
  struck: { textDecorationLine: 'line-through' },
});
