/*
 * Renders one of four views for a payment: a spinner row while its result is being fetched, else a
 * warning, success or error alert chosen by `status`. The text comes from `getMessage`, which
 * prefers what the payment state reports over the fixed text for the status. Nothing is stored or
 * changed here: both ways out of a failed payment are callbacks from the parent.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PaymentStatus } from '@/api/records/payments';
import type { PaymentState } from '@/store/paymentReducer';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { getPaymentError, PAYMENT_MESSAGES } from '../paymentMessages';

/**
 * The first text that isn't empty wins, from the most specific source to the fixed one. `||` also
 * passes over empty strings: with no provider error, a detail of '' and the message 'Declined',
 * the result is 'Declined'.
 */
const getMessage = (payment: PaymentState, status: PaymentStatus) =>
  getPaymentError(payment.paymentProviderInfoError) ||
  payment.paymentResultError?.detail ||
  payment.paymentResult?.message ||
  PAYMENT_MESSAGES[status];

interface Props {
  payment: PaymentState;
  /** How the payment has ended. */
  status: PaymentStatus;
  onPayNow: () => void;
  onOpenOrders: () => void;
}

/** What became of an order's payment, with a way to pay again when it failed. */
export function PaymentBanner({ payment, status, onPayNow, onOpenOrders }: Props) {
  // Comes before the checks of `status`, so that no outcome is shown while the result is still
  // being fetched.
  if (payment.paymentResultFetching) {
    return (
      <View style={styles.processing}>
        <ActivityIndicator color={colors.PRIMARY} />
        <Text style={styles.text}>Processing payment...</Text>
      </View>
    );
  }
  const message = getMessage(payment, status);
  if (status === PAYMENT_STATUS.PENDING) return <AlertMessage type="warning" message={message} />;
  if (status === PAYMENT_STATUS.SUCCESS) return <AlertMessage type="success" message={message} />;
  // Every status other than PENDING and SUCCESS ends here, so a status added later would also read
  // as a failed payment.
  return (
    <AlertMessage type="error" icon="info" message="Payment failed" titleStyle={styles.failed}>
      <Text style={styles.text}>{message}</Text>
      <Text style={styles.text}>
        {'You can pay your order by press on Pay now or in '}
        <Text role="link" onPress={onOpenOrders} style={styles.link}>
          My Orders
        </Text>
        {' section'}
      </Text>
      <ButtonSolid fullWidth title="PAY NOW" onPress={onPayNow} style={styles.button} />
    </AlertMessage>
  );
}

const styles = StyleSheet.create({
  processing: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 20 },
  text: { marginTop: 5, lineHeight: 20, color: colors.FILTER_CHECKBOX_LABEL },
  failed: { fontSize: 21 },
  link: { fontFamily: fonts.bold, color: colors.PRIMARY, textDecorationLine: 'underline' },
  button: { marginTop: 15, marginBottom: 5 },
});
