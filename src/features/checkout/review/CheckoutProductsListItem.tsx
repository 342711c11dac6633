/*
 * Draws one order line in two modes. While the order is under review, the facts are plain and a
 * reference can be edited, which dispatches changeReference to the store. Once the order is
 * placed, the same facts become a link to the product and the reference is fixed text. The
 * alternative numbers are only passed up, to be shown by the parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { CartOffer } from '@/api/records/cart';
import { MEDIA_URL } from '@/config/constants';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { ImageView } from '@/ui/ImageView';
import { noPointerEvents, PressableArea } from '@/ui/PressableArea';
import { Text } from '@/ui/Text';
import { changeReference } from '../cart/changeReference';
import { PartNumberButton } from '../cart/PartNumberButton';
import { ReferenceField } from '../ReferenceField';

interface Props {
  item: CartOffer;
  isSuccessOrder?: boolean;
  /**
   * Called only for a part with at least one alternative number, since the button isn't rendered
   * otherwise.
   */
  onPressNumber: (altNumbers: string[]) => void;
}

/** One part of an order, with its price, numbers, seller, quantity and reference. */
export function CheckoutProductsListItem({ item, isSuccessOrder = false, onPressNumber }: Props) {
  const dispatch = useAppDispatch();
  // A safePercent of 0 is a number, and React Native refuses to render a bare number outside a
  // Text. That is why it is turned into a boolean before it decides whether the MRP is shown.
  const { id, part, price, mrpPrice, safePercent, warehouseName, quantity, reference } = item;
  // With the empty list as fallback, a part without alternatives shows its number as a plain fact,
  // and any other part shows it on a button. The two conditions exclude each other, so the number
  // appears once.
  const altNumbers = part.altNumbers ?? [];
  // Built once for both modes. The picture and texts carry noPointerEvents so that a touch on them
  // counts for the area around them, while PartNumberButton stays outside those wrappers to take
  // its own presses.
  const facts = (
    <>
      <View style={noPointerEvents}>
        <ImageView image={part.image} prefix={MEDIA_URL.catalogPart} style={styles.picture} />
      </View>
      <View style={styles.facts}>
        <View style={[noPointerEvents, styles.texts]}>
          <FadeText containerStyle={styles.line} style={styles.name}>
            {part.name}
          </FadeText>
          <Text style={styles.price}>{formatMoney(price, { paise: true })}</Text>
          {Boolean(safePercent) && (
            <Text style={styles.text}>
              {'MRP: '}
              <Text style={styles.struck}>{formatMoney(mrpPrice, { paise: true })}</Text>
            </Text>
          )}
          {altNumbers.length === 0 && <Fact label="P/N ">{part.number}</Fact>}
        </View>
        {altNumbers.length > 0 && (
          <PartNumberButton number={part.number} onPress={() => onPressNumber(altNumbers)} />
        )}
        <View style={[noPointerEvents, styles.texts]}>
          <Fact label="Brand ">{part.brandName}</Fact>
          <Fact label="Sold by ">{warehouseName}</Fact>
          <Fact label="Qty ">{quantity}</Fact>
        </View>
      </View>
    </>
  );
  return (
    <View style={styles.item}>
      {isSuccessOrder ? (
        <PressableArea
          label={`Open ${part.name}`}
          onPress={() => push('Product', { partId: part.id })}
          style={styles.row}
        >
          {facts}
        </PressableArea>
      ) : (
        <View style={styles.row}>{facts}</View>
      )}
      {reference && (
        <View style={styles.reference}>
          <Text style={styles.referenceLabel}>Reference:</Text>
          {isSuccessOrder ? (
            <Text numberOfLines={1} style={[styles.text, styles.referenceText]}>
              {reference}
            </Text>
          ) : (
            <ReferenceField
              isLabel
              isEditIcon
              id={id}
              reference={reference}
              onComplete={(changed) => dispatch(changeReference(changed))}
            />
          )}
        </View>
      )}
      <HorizontalLine />
    </View>
  );
}

/**
 * The label keeps its width and the value shrinks, so a long seller name wraps beside its label.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={[styles.text, styles.value]}>{children}</Text>
  </View>
);

/**
 * In facts, box-none keeps the column itself from catching touches but leaves its children
 * pressable, and minWidth 0 lets it get narrower than its longest text.
 */
const styles = StyleSheet.create({
  item: { gap: 10 },
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: 128, height: 96 },
  facts: { flex: 1, minWidth: 0, gap: 3, pointerEvents: 'box-none' },
  texts: { gap: 3 },
  line: { flexGrow: 0 },
  name: { fontSize: 14, fontFamily: fonts.medium, color: colors.PRIMARY },
  price: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { fontSize: 12, lineHeight: 18, color: colors.PRIMARY },
  struck: { textDecorationLine: 'line-through' },
  fact: { flexDirection: 'row' },
  label: { flexShrink: 0, fontSize: 12, lineHeight: 18, color: colors.PRODUCT_LABEL },
  value: { flexShrink: 1 },
  reference: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  referenceLabel: { fontSize: 14, color: colors.PRIMARY },
  referenceText: { flexShrink: 1, fontSize: 14 },
});
