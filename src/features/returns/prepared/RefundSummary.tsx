/*
 * Shows the refund as three rows: the total of the parts, the delivery fee and what remains. All
 * sums come from `getRefund`; here they are only labelled and formatted, with `UNKNOWN` in place
 * of a sum that can't be told yet.
 */
import { StyleSheet, View } from 'react-native';
import type { ReturnDeliveryOptions } from '@/api/records/returns';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Text } from '@/ui/Text';
import type { ReturnsPackage } from '../ReturnsPackage';
import { formatReturnFee } from './formatReturnFee';
import { getRefund } from './getRefund';
import { Subheading } from './Subheading';
import { UNKNOWN } from './unknown';

const Row = ({ label, amount }: { label: string; amount?: string }) => (
  <View style={styles.row}>
    <Text style={styles.text}>{label}</Text>
    <Text style={[styles.text, styles.amount]}>{amount}</Text>
  </View>
);

interface Props {
  prepared: ReturnsPackage;
  options?: ReturnDeliveryOptions;
}

/** What the customer gets back for a package. */
export function RefundSummary({ prepared, options }: Props) {
  // With two parts at 150, one at 50 and a fee of 80, this gives 350, 80 and 270. Until the
  // options are loaded, a courier's `fee` and `rest` are undefined, but `total` is known.
  const { total, fee, rest } = getRefund(prepared, options);
  // A missing mode gets the courier's label, in line with the fee from `getRefund`. `rest` is
  // compared with undefined below because 0 is a valid amount.
  const isSelfShipped = prepared.deliveryMode === ReturnDeliveryMode.CUSTOMER_SELF_SHIP;
  return (
    <View style={styles.rows}>
      <Subheading>Refund summary</Subheading>
      <Row label="Package refund total" amount={formatMoney(total, { paise: true })} />
      <Row
        label={isSelfShipped ? 'Return delivery' : 'Courier pickup'}
        amount={formatReturnFee(fee) ?? UNKNOWN}
      />
      <Row
        label="You will receive"
        amount={rest === undefined ? UNKNOWN : formatMoney(rest, { paise: true })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  text: { fontSize: 14, color: colors.PRIMARY },
  amount: { fontFamily: fonts.bold },
});
