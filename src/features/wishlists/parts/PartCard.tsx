/*
 * Lays out a part as a card sized for two columns: picture with brand labels, name, price or stock
 * notice, then brand and number. The pressable area covers the picture and the facts, while the
 * children sit below it, so tapping an action does not also trigger onPress. The price decides
 * between the price block and the stock notice, but paling the picture is left to the caller
 * through isPale.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Money } from '@/api/records/parts';
import { ProductLabelsOem } from '@/features/product/ProductLabelsOem';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { SavingBadge } from '@/ui/SavingBadge';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

interface Props {
  image: string;
  /** One of the `MEDIA_URL` bases. */
  prefix: string;
  /** What tells over the picture whose part it is. */
  marks: ComponentProps<typeof ProductLabelsOem>;
  name: string;
  /** Without a price the part is out of stock. */
  price?: Money;
  /**
   * Shown struck through, and only if both it and saving are above 0. Both default to 0, so
   * leaving out either one hides the line.
   */
  mrp?: Money;
  /** What the price saves against the maximum retail price, in percent. */
  saving?: number;
  brandName: string;
  number: string;
  /** Pales the picture of a part that is out of stock. */
  isPale?: boolean;
  onPress: () => void;
  /** What can be done with the part. */
  children: ReactNode;
}

/**
 * Width divided by height of the picture, about 1.33, so the height is found by dividing the width
 * by it.
 */
const RATIO = 241 / 181;

/** A part on one of two cards beside each other. */
export function PartCard({
  image,
  prefix,
  marks,
  name,
  price,
  mrp = 0,
  saving = 0,
  brandName,
  number,
  isPale = false,
  onPress,
  children,
}: Props) {
  // Half the window less 25: a window 390 wide gives cards of 170, with pictures about 128 high.
  // That leaves 50 for the side margins and the gap together, the same total that getCardWidth
  // reserves. The hook makes the card follow a change of window size, such as a rotation.
  const width = useWindowDimensions().width / 2 - 25;
  return (
    <ShadowContainer style={{ width }} contentContainerStyle={styles.content}>
      <PressableView style={styles.part} onPress={onPress}>
        <View>
          <ImageView
            image={image}
            prefix={prefix}
            style={[{ width, height: width / RATIO }, isPale && styles.pale]}
          />
          <ProductLabelsOem {...marks} />
        </View>
        <View style={styles.facts}>
          <Text numberOfLines={3} style={styles.name}>
            {name}
          </Text>
          {price ? (
            <View>
              <View style={styles.priceRow}>
                <Text style={styles.price}>{formatMoney(price, { paise: true })}</Text>
                <SavingBadge percent={saving} />
              </View>
              {saving > 0 && mrp > 0 && (
                <Text style={styles.mrp}>
                  {'MRP: '}
                  <Text style={styles.struck}>{formatMoney(mrp, { paise: true })}</Text>
                </Text>
              )}
            </View>
          ) : (
            <Text style={styles.outOfStock}>Out of stock</Text>
          )}
          <View style={styles.origin}>
            <Text numberOfLines={1} style={styles.brand}>
              {brandName}
            </Text>
            <Text numberOfLines={1} style={styles.number}>
              {number}
            </Text>
          </View>
        </View>
      </PressableView>
      <View style={styles.actions}>{children}</View>
    </ShadowContainer>
  );
}

/**
 * content, part and facts all grow, so in a card stretched beyond its contents the automatic top
 * margin of origin pushes brand and number to the bottom of the facts. In that row the number does
 * not shrink but is capped at 65%, so a long brand name is cut first.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 0 },
  part: { flexGrow: 1 },
  pale: { opacity: 0.4 },
  facts: { flexGrow: 1, gap: 6, padding: 10 },
  name: { fontSize: 13, lineHeight: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  priceRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  price: { fontSize: 16, fontFamily: fonts.bold, color: '#000' },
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
  actions: { gap: 8, padding: 10, paddingTop: 0 },
});
