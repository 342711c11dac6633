/*
 * Draws one part in a box, with its quantity and an editable reference. Pressing the upper area
 * opens the product, while the part number inside it has a press handler of its own. A part that
 * came from another order also shows that order's number and a button to open it.
 */
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import { ReferenceField } from '@/features/checkout/ReferenceField';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { noPointerEvents, PressableArea } from '@/ui/PressableArea';
import { Text } from '@/ui/Text';
import { PartNumber } from '../PartNumber';
import type { PackedItem } from './PackedItem';

interface Props {
  item: PackedItem;
  /** The part belongs to another order than the open one. */
  isOfOtherOrder: boolean;
  /**
   * Gets the alternative numbers of the part; showing them is up to the parent.
   */
  onPressNumber: (altNumbers: string[]) => void;
}

export function BoxItem({ item, isOfOtherOrder, onPressNumber }: Props) {
  // `altNumbers` may be missing or empty, and both count as no alternatives: the number 123 is
  // then shown as "P/N: 123", otherwise without the prefix.
  const { partId, partName, brandName, number, altNumbers, qty, orderNumber } = item;
  return (
    <View style={styles.item}>
      <PressableArea
        label={`Open ${partName}`}
        onPress={() => push('Product', { partId })}
        style={styles.part}
      >
        <View style={styles.facts}>
          <View style={noPointerEvents}>
            <Text style={[styles.text, styles.name]}>{partName}</Text>
            <Text style={styles.text}>{`Brand: ${brandName}`}</Text>
          </View>
          <PartNumber
            number={altNumbers?.length ? number : `P/N: ${number}`}
            altNumbers={altNumbers}
            onPress={onPressNumber}
          />
          {isOfOtherOrder && (
            <View style={noPointerEvents}>
              <Text style={styles.text}>{`Order No.: #${orderNumber}`}</Text>
            </View>
          )}
        </View>
        <View style={noPointerEvents}>
          <Text style={styles.text}>{`× ${qty}`}</Text>
        </View>
      </PressableArea>
      <ReferenceField id={item.orderItemId} reference={item.reference} isOrder isLabel isEditIcon />
      {isOfOtherOrder && (
        <ButtonOutlined
          title="OPEN ORIGINAL ORDER"
          textStyle={styles.button}
          onPress={() => push('OrderInfo', { orderId: orderNumber })}
        />
      )}
    </View>
  );
}

/**
 * `box-none` on `facts` keeps that view from catching touches itself while its children still can.
 * Without it, presses on the gaps around the part number would land on this view instead of the
 * area behind it.
 */
const styles = StyleSheet.create({
  item: { gap: 8 },
  part: { flexDirection: 'row', gap: 10 },
  facts: { flex: 1, gap: 4, pointerEvents: 'box-none' },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  name: { fontFamily: fonts.bold },
  button: { fontSize: 12 },
});
