/*
 * Puts the seller with its rating and a link to cheaper or other replacements side by side. Either
 * part can appear alone, and with neither the component renders nothing, so no empty row takes up
 * a gap in the parent's column.
 */
import { StyleSheet, View } from 'react-native';
import type { SellerOffer } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { formatMoney } from '@/ui/formatMoney';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import type { ReplacementMin } from '../page/getReplacementMin';
import { WarehouseRating } from '../WarehouseRating';

interface Props {
  /** The main offer. */
  offer: SellerOffer | null;
  /**
   * Only `value` is read here. At 0 the link is left out, even if there is a replacement type, in
   * which case `PartLinks` still shows its own link without a price.
   */
  replacementMin: ReplacementMin;
  onPressReplacements: () => void;
}

/** The seller of the main offer, and a link to the replacements with their lowest price. */
export const SellerLine = ({ offer, replacementMin, onPressReplacements }: Props) =>
  (offer?.seller || replacementMin.value > 0) && (
    <View style={styles.row}>
      {offer?.seller && (
        <View style={styles.seller}>
          <Text style={styles.label}>
            {'Sold by: '}
            <Text style={styles.name}>{offer.seller.name}</Text>
          </Text>
          <WarehouseRating rating={offer.warehouseRating} sellerName={offer.seller.name} />
        </View>
      )}
      {replacementMin.value > 0 && (
        <Pressable role="link" hitSlop={8} onPress={onPressReplacements}>
          <Text style={styles.link}>
            {`Replacements from ${formatMoney(replacementMin.value, { default: '0' })}`}
          </Text>
        </Pressable>
      )}
    </View>
  );

/**
 * Both the seller group and its label may shrink, so a long seller name wraps within the row and
 * leaves room for the rating.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 15, rowGap: 8 },
  seller: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1, fontSize: 12, color: colors.PRODUCT_LABEL },
  name: { color: colors.PRIMARY },
  link: { fontSize: 12, color: colors.PRIMARY, textDecorationLine: 'underline' },
});
