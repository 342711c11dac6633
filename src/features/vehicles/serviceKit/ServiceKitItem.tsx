import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { ServiceKitOffer } from '@/api/records/parts';
import { MEDIA_URL } from '@/app/constants';
import { useAppSelector } from '@/store/hooks';
import { selectCartIsFetching } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Icons } from '@/ui/Icons';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  offer: ServiceKitOffer;
  addedToCart: boolean;
  addToCart: () => void;
}

/** What two cards leave free of the window's width, each. */
const MARGIN = 20;

/** A part of a service kit with its offer. Without a price it can't be bought at the moment. */
export function ServiceKitItem({ offer, addedToCart, addToCart }: Props) {
  const width = useWindowDimensions().width / 2 - MARGIN;
  const isCartFetching = useAppSelector(selectCartIsFetching);
  const { part, brand, price, mrpPrice, safePercent } = offer;
  const pictureSize = { width: width - 2, height: width * 0.75 };

  return (
    <View style={[styles.card, { width }]}>
      <PressableView style={styles.part} onPress={() => push('Product', { partId: part.id })}>
        <ImageView
          image={part.image}
          prefix={MEDIA_URL.catalogList}
          style={[pictureSize, !price && styles.faded]}
        />
        <View style={styles.facts}>
          <Text numberOfLines={3} style={styles.name}>
            {part.name}
          </Text>
          {price ? (
            <View style={styles.prices}>
              <View style={styles.priceRow}>
                <Text style={styles.price}>{formatMoney(price, { paise: true })}</Text>
                {safePercent > 0 && <Text style={styles.badge}>{`-${safePercent}%`}</Text>}
              </View>
              {safePercent > 0 && mrpPrice > 0 && (
                <Text style={styles.mrp}>
                  MRP: <Text style={styles.struck}>{formatMoney(mrpPrice, { paise: true })}</Text>
                </Text>
              )}
            </View>
          ) : (
            <Text style={styles.outOfStock}>Out of stock</Text>
          )}
          <View style={styles.origin}>
            <Text numberOfLines={1} style={styles.brand}>
              {brand.name}
            </Text>
            <Text numberOfLines={1} style={styles.number}>
              {part.number}
            </Text>
          </View>
        </View>
      </PressableView>
      {Boolean(price) && (
        <View style={styles.purchase}>
          {part.packQty > 1 && <Text style={styles.pack}>Sold in packs of {part.packQty}</Text>}
          {addedToCart ? (
            <View style={styles.added}>
              <Icons name="success-round" width={18} height={18} fill={colors.SUCCESS} />
              <Text style={styles.addedText}>ADDED TO CART</Text>
            </View>
          ) : (
            <ButtonSolid
              fullWidth
              title="ADD TO CART"
              textStyle={styles.buttonText}
              disabled={isCartFetching}
              loading={isCartFetching}
              onPress={addToCart}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 5,
    backgroundColor: '#fff',
  },
  part: { flexGrow: 1 },
  faded: { opacity: 0.4 },
  facts: { flexGrow: 1, padding: 10, gap: 6 },
  name: { fontSize: 13, lineHeight: 18, fontFamily: fonts.medium, color: colors.PRIMARY },
  prices: { gap: 2 },
  priceRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  price: { fontSize: 16, fontFamily: fonts.bold, color: '#000' },
  badge: {
    paddingVertical: 2,
    paddingHorizontal: 5,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    fontFamily: fonts.bold,
    color: '#fff',
    backgroundColor: colors.STEP_HEADER_SELECTED,
  },
  mrp: { fontSize: 12, color: colors.PRODUCT_LABEL },
  struck: { textDecorationLine: 'line-through' },
  outOfStock: {
    fontSize: 13,
    fontFamily: fonts.bold,
    color: colors.PRODUCT_UNAVAILABLE,
    textTransform: 'uppercase',
  },
  origin: { flexDirection: 'row', justifyContent: 'space-between', gap: 6, marginTop: 'auto' },
  brand: { flexShrink: 1, fontSize: 11, fontFamily: fonts.medium, color: colors.PRIMARY },
  number: { flexShrink: 0, maxWidth: '65%', fontSize: 11, color: colors.PRODUCT_LABEL },
  purchase: { gap: 8, padding: 10, paddingTop: 0 },
  pack: { fontSize: 12, color: colors.PRIMARY },
  added: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 44,
  },
  addedText: { fontSize: 12, fontFamily: fonts.medium, color: colors.PRIMARY },
  buttonText: { fontSize: 12 },
});
