/*
 * Renders a warning and a button whose title carries the amount from `need_pay`. It doesn't check
 * whether anything is due: the parent decides when to show it, and handles the payment in
 * `onPayNow`.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderDetails } from '@/api/records/orders';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';
import { formatAmount } from '../formatAmount';

interface Props {
  orderInfo: OrderDetails;
  onPayNow: () => void;
}

/** The notice that the order isn't fully paid, with a button to pay. */
export const PaymentInfo = ({ orderInfo, onPayNow }: Props) => (
  <View style={styles.banner}>
    <View style={styles.row}>
      <Icons name="warning" fill={colors.ALERT_DANGER} />
      <Text style={styles.text}>Payment for this order is still pending</Text>
    </View>
    <ButtonSolid
      fullWidth
      title={`PAY NOW ${formatAmount(orderInfo.need_pay)}`}
      onPress={onPayNow}
    />
  </View>
);

/**
 * `flexShrink` lets the text wrap beside the icon; by default, React Native wouldn't shrink it to
 * fit the row.
 */
const styles = StyleSheet.create({
  banner: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, fontSize: 14, fontFamily: fonts.medium, color: colors.ALERT_DANGER },
});
