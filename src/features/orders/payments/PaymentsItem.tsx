/*
 * Draws one payment of an order as a card: method icon, amount and status on top, the facts below,
 * and a button if there are refunds. The refunded sum is worked out from the payment's own refunds
 * on each render. The card keeps no state: a press on the button hands the refunds to the parent,
 * which decides how to show them.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderPayment, PaymentStatus, Refund } from '@/api/records/payments';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { fonts } from '@/ui/fonts';
import { getPaymentMethodIcon } from '@/ui/getPaymentMethodIcon';
import { Icons } from '@/ui/Icons';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { formatAmount } from '../formatAmount';
import { formatDateTime } from '../orderDates';

interface Props {
  payment: OrderPayment;
  /**
   * Gets the full list, pending and failed refunds included, not just those that count towards the
   * refunded sum.
   */
  onOpenPaymentsRefundsModal: (refunds: Refund[]) => void;
}

/**
 * The `Record` type makes the compiler demand an entry for each `PaymentStatus`, so a status added
 * to that type must get its text and colour here.
 */
const STATUSES: Record<PaymentStatus, { text: string; color: string }> = {
  pending: { text: 'Processing', color: '#12477a' },
  success: { text: 'Received', color: '#59d8fd' },
  failed: { text: 'Failed', color: '#ee0000' },
};

/** The sum of the successful refunds. */
const getRefunded = (refunds: Refund[]) =>
  refunds
    .filter(({ status }) => status === 'success')
    .reduce((refunded, { total }) => refunded + total, 0);

export function PaymentsItem({ payment, onOpenPaymentsRefundsModal }: Props) {
  const { payment_method, total, transaction_id } = payment;
  // A payment may come without refunds. The empty list then gives a sum of 0 and hides both the
  // refunded amount and the button.
  const refunds = payment.refunds ?? [];
  // The backend may have statuses that the app doesn't know.
  const status: (typeof STATUSES)[PaymentStatus] | undefined = STATUSES[payment.status];
  // With a total of 500, a successful refund of 200 and a pending one of 100 give 200: less than
  // the total, so the amount takes the `partlyRefunded` colour, while the button counts 2. If no
  // refund has succeeded, the amount is left out but the button stays.
  const refunded = getRefunded(refunds);
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <View style={styles.row}>
        <Icons
          name={getPaymentMethodIcon(payment_method)}
          width={100}
          height={60}
          viewBox="0 0 100 60"
        />
        <View style={styles.sum}>
          <Text style={styles.total}>{formatAmount(total)}</Text>
          {status && <Text style={[styles.status, { color: status.color }]}>{status.text}</Text>}
        </View>
      </View>
      <View style={styles.facts}>
        {transaction_id && <ParameterValueView label="Transaction Id" value={transaction_id} />}
        {refunded > 0 && (
          <ParameterValueView
            label="Amount Refunded"
            valueComponent={
              <Text style={[styles.refunded, refunded < total && styles.partlyRefunded]}>
                {formatAmount(refunded)}
              </Text>
            }
          />
        )}
        <ParameterValueView label="Payment Created" value={formatDateTime(payment.createdat)} />
        <ParameterValueView label="Status Updated" value={formatDateTime(payment.updatedat)} />
        {payment.status === 'pending' && (
          <ParameterValueView label="Payment Note" value="Processing time up to 24h" />
        )}
      </View>
      {refunds.length > 0 && (
        <ButtonOutlined
          fullWidth
          title={`Show Refunds (${refunds.length})`}
          onPress={() => onOpenPaymentsRefundsModal(refunds)}
        />
      )}
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, marginBottom: 15 },
  sum: { flexShrink: 1, alignItems: 'flex-end', gap: 4 },
  total: { fontSize: 22, fontFamily: fonts.bold, color: '#000' },
  status: { fontSize: 18 },
  facts: { flexDirection: 'row', flexWrap: 'wrap' },
  refunded: { fontSize: 18, fontFamily: fonts.bold, color: '#000' },
  partlyRefunded: { color: '#dca200' },
});
