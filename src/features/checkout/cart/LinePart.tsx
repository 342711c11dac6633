import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CartOffer } from '@/api/records/cart';
import { MEDIA_URL } from '@/config/constants';
import { ListImageView } from '@/features/product/ListImageView';
import { PartPrice } from '@/features/product/PartPrice';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { fonts } from '@/ui/fonts';
import { noPointerEvents, PressableArea } from '@/ui/PressableArea';
import { Text } from '@/ui/Text';
import { useMaxPictureHeight } from '@/ui/useMaxPictureHeight';
import { PartNumberButton } from './PartNumberButton';

export const LIST_ITEM_IMAGE_SCALE = 0.75;

interface Props {
  offer: CartOffer;
  onPress: () => void;
  onPressNumber: (altNumbers: string[]) => void;
}

/** The part of a cart line, with its price and seller. */
export function LinePart({ offer, onPress, onPressNumber }: Props) {
  const { part, price, warehouseName, stockQuantity } = offer;
  const maxWidth = useMaxPictureHeight(0.3) / LIST_ITEM_IMAGE_SCALE;
  const width = Math.min(0.4 * useWindowDimensions().width, maxWidth);
  const altNumbers = part.altNumbers ?? [];
  return (
    <PressableArea label={`Open ${part.name}`} onPress={onPress} style={styles.row}>
      <View style={noPointerEvents}>
        <ListImageView
          image={part.image}
          prefix={MEDIA_URL.catalogList}
          marks={{ oem: part.brandIsOem && part.brandIsGenuine, brandLabel: part.brandCustomLabel }}
          style={{ width, height: width * LIST_ITEM_IMAGE_SCALE }}
        />
      </View>
      <View style={styles.facts}>
        <View style={[noPointerEvents, styles.texts]}>
          <Fact value={part.name} isName />
          {price > 0 && (
            <PartPrice
              price={price}
              mrp={offer.mrpPrice}
              saving={offer.safePercent}
              style={styles.price}
            />
          )}
          {altNumbers.length === 0 && <Fact label="P/N " value={part.number} />}
        </View>
        {altNumbers.length > 0 && (
          <PartNumberButton number={part.number} onPress={() => onPressNumber(altNumbers)} />
        )}
        <View style={[noPointerEvents, styles.texts]}>
          <Fact label="Brand " value={part.brandName} />
          {warehouseName && <Fact label="Sold By " value={warehouseName} />}
          {Boolean(stockQuantity) && <Fact label="Stock Qty " value={String(stockQuantity)} />}
        </View>
      </View>
    </PressableArea>
  );
}

interface FactProps {
  label?: string;
  value: string;
  isName?: boolean;
}

const Fact = ({ label, value, isName = false }: FactProps) => (
  <FadeText containerStyle={styles.line} style={isName ? styles.name : styles.fact}>
    {label && <Text style={styles.label}>{label}</Text>}
    {value}
  </FadeText>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  facts: { flex: 1, minWidth: 0, gap: 4, pointerEvents: 'box-none' },
  texts: { gap: 4 },
  line: { flexGrow: 0 },
  name: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  price: { fontSize: 18, fontFamily: fonts.regular },
  fact: { fontSize: 12, color: colors.PRIMARY },
  label: { color: colors.PRODUCT_LABEL },
});
