/*
 * Lays out the main offer's price, its MRP and the saving in one row, with stock and pack size
 * below. Font sizes are calculated from the length of the formatted texts and the window width, so
 * that long amounts shrink instead of overflowing. Price and saving come from the main offer
 * alone, whereas the stock is a sum over the supplier list.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SellerOffer } from '@/api/records/parts';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Pressable } from '@/ui/Pressable';
import { SavingBadge } from '@/ui/SavingBadge';
import { Text } from '@/ui/Text';

interface Props {
  /** The main offer. */
  offer: SellerOffer;
  /**
   * Only offers with `fulfilledByTarvel` count towards the stock. A negative quantity counts as 0,
   * so quantities of 5, -2 and 3 give "8 in stock".
   */
  suppliers: SellerOffer[];
  /**
   * Mentioned only when above 1, since a pack of one needs no note.
   */
  packQty: number;
}

const TAXES =
  'GST invoices will be provided automatically. They will be available in the personal cabinet after purchase';

/** The number of pieces in the shop's own warehouses. */
const countStock = (offers: SellerOffer[]) =>
  offers
    .filter(({ fulfilledByTarvel }) => fulfilledByTarvel)
    .reduce((sum, { stockQuantity }) => sum + Math.max(stockQuantity, 0), 0);

/** How many characters of a price together are as wide as the font size. */
const CHARACTERS_PER_EM = 1.7;

/** The font size, `largest` or smaller, at which a price fits into the width. */
const fitFont = (text: string, width: number, largest: number) => ({
  fontSize: Math.min(largest, (CHARACTERS_PER_EM * width) / text.length),
});

/** What the main offer costs and saves, and how many pieces there are. */
export function OfferPriceBlock({ offer, suppliers, packQty }: Props) {
  const dispatch = useAppDispatch();
  // The 40 is the horizontal padding of the surrounding description block, 20 on each side.
  const width = useWindowDimensions().width - 40;
  const { price = 0, mrpPrice, safePercent } = offer;
  // Without a real reduction the MRP isn't struck through and the badge gets 0 percent, whatever
  // `safePercent` says.
  const isReduced = mrpPrice > price;
  const stock = countStock(suppliers);
  // The text is needed before rendering because its length sets the font size. In a window 360
  // wide, the price may take 0.49 * 320 = 156.8, so 12 characters get 1.7 * 156.8 / 12, about 22,
  // while 8 characters would get 33 and are held at 28.
  const priceText = formatMoney(price, { default: '0', paise: true }) ?? '';
  const mrpText = formatMoney(mrpPrice, { paise: true }) ?? '';
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Text style={[styles.price, fitFont(priceText, width * 0.49, 28)]}>{priceText}</Text>
        {mrpPrice > 0 && (
          <View style={styles.mrpBlock}>
            <Text style={[styles.mrp, fitFont(`MRP: ${mrpText}`, width * 0.33, 14)]}>
              {'MRP: '}
              <Text style={isReduced && styles.struck}>{mrpText}</Text>
            </Text>
            <Pressable
              role="button"
              hitSlop={8}
              style={styles.taxes}
              onPress={() => dispatch(showAlert({ alertHeader: '', alertMessage: TAXES }))}
            >
              <Text style={styles.taxesText}>Incl. of all taxes</Text>
            </Pressable>
          </View>
        )}
        <SavingBadge percent={isReduced ? Math.round(safePercent) : 0} />
      </View>
      {(stock > 0 || packQty > 1) && (
        <View style={styles.stock}>
          {stock > 0 && <Text style={styles.stockText}>{`${stock} in stock`}</Text>}
          {packQty > 1 && <Text style={styles.stockText}>{`Sold in packs of ${packQty}`}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10, rowGap: 5 },
  price: { fontFamily: fonts.bold, color: '#000' },
  mrpBlock: { alignItems: 'flex-start', gap: 4 },
  mrp: { color: colors.PRODUCT_LABEL },
  struck: { textDecorationLine: 'line-through' },
  taxes: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: colors.PRODUCT_LABEL,
  },
  taxesText: { fontSize: 11, color: '#fff' },
  stock: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 15 },
  stockText: { fontSize: 14, fontFamily: fonts.bold, color: colors.MAIN_ACTION },
});
