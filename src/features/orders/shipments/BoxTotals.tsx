/*
 * Adds up the costs of a box from its items and shows them as rows, below the pickup details if
 * the customer collects the box. Delivery, platform fee and price go through the same helper, and
 * the total is computed here rather than read from the box.
 */
import { StyleSheet, View } from 'react-native';
import type { ShipmentBox } from '@/api/records/orders';
import { SelfPickupInfoView } from '@/features/checkout/SelfPickupInfoView';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';
import { formatAmount } from '../formatAmount';
import type { PackedItem } from './PackedItem';

/**
 * Amounts are per piece and multiplied by the quantity: 2 pieces at 300 and 1 at 150 give 2 × 300
 * + 150 = 750. A box without items, whether the list is missing or empty, gives 0.
 */
const addUp = (items: ShipmentBox['items'], amountOf: (item: PackedItem) => number) =>
  items?.reduce((total, item) => total + item.qty * amountOf(item), 0) ?? 0;

/** The costs of a box, and the pickup point if the customer collects it. */
export function BoxTotals({ box: { items, deliveryOption } }: { box: ShipmentBox }) {
  const delivery = addUp(items, ({ deliveryPrice }) => deliveryPrice);
  const fee = addUp(items, ({ serviceCharge }) => serviceCharge);
  // The goods have no row of their own, so the rows above don't add up to the total: goods of 750,
  // delivery of 90 and a fee of 10 give 850. A fee of 0 hides its row without changing the total.
  const total = addUp(items, ({ price }) => price) + delivery + fee;
  return (
    <View style={styles.totals}>
      {deliveryOption?.type === 'self-pickup' && deliveryOption.info && (
        <>
          <Text style={styles.title}>Self Pickup Info</Text>
          <SelfPickupInfoView selfPickup={deliveryOption.info} />
        </>
      )}
      <View style={styles.row}>
        <Text style={styles.text}>Box delivery</Text>
        <Text style={styles.amount}>{formatAmount(delivery)}</Text>
      </View>
      {fee > 0 && (
        <View style={styles.row}>
          <TooltipView
            textComponent={() => <Text style={styles.text}>Box Platform Fee</Text>}
            content="platformFee"
            color={colors.MENU_ICON}
            width={22}
            height={22}
          />
          <Text style={styles.amount}>{formatAmount(fee)}</Text>
        </View>
      )}
      <View style={styles.row}>
        <Text style={styles.text}>Box Total</Text>
        <Text style={styles.amount}>{formatAmount(total)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  totals: { gap: 10 },
  title: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  text: { fontSize: 14, color: colors.PRIMARY },
  amount: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
});
