import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { ShipmentBox } from '@/api/records/orders';
import { ReferenceField } from '@/features/checkout/ReferenceField';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { PartNumber } from '../PartNumber';

interface Props {
  item: ShipmentBox['items'][number];
  /** It was ordered with another order than the open one. */
  isOfOtherOrder: boolean;
  onPressNumber: (altNumbers: string[]) => void;
}

/** One of the parts in a box. */
export function BoxItem({ item, isOfOtherOrder, onPressNumber }: Props) {
  const { partId, partName, brandName, number, altNumbers, qty, orderNumber } = item;
  return (
    <View style={styles.item}>
      <PressableView
        aria-label={`Open ${partName}`}
        onPress={() => push('Product', { partId })}
        style={styles.part}
      >
        <View style={styles.facts}>
          <Text style={[styles.text, styles.name]}>{partName}</Text>
          <Text style={styles.text}>{`Brand: ${brandName}`}</Text>
          {altNumbers.length > 0 ? (
            <PartNumber number={number} altNumbers={altNumbers} onPress={onPressNumber} />
          ) : (
            <Text style={styles.text}>{`P/N: ${number}`}</Text>
          )}
          {isOfOtherOrder && <Text style={styles.text}>{`Order No.: #${orderNumber}`}</Text>}
        </View>
        <Text style={styles.text}>{`× ${qty}`}</Text>
      </PressableView>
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

const styles = StyleSheet.create({
  item: { gap: 8 },
  part: { flexDirection: 'row', gap: 10 },
  facts: { flex: 1, gap: 4 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  name: { fontFamily: fonts.bold },
  button: { fontSize: 12 },
});
