/*
 * Shows up to two lines for a completed return, approved and rejected units, each with its amount.
 * It renders nothing before completion or when no unit was decided on.
 */
import { StyleSheet, View } from 'react-native';
import type { SalesReturn } from '@/api/records/returns';
import { formatAmount } from '@/features/orders/formatAmount';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** How many of the returned units are paid back, and how many are not, once that is known. */
export function ReturnOutcome({ returnItem }: { returnItem: SalesReturn }) {
  // The zeros matter: an undefined count would make the sum below NaN, which never equals 0.
  const { returnStatus, approved = 0, rejected = 0 } = returnItem;
  const { price, deliveryPrice, serviceChargePrice } = returnItem;
  if (returnStatus !== 'Complete' || approved + rejected === 0) return null;
  // The three prices are per unit: with 100, 20 and 5, two units give 2 × 125 = 250.
  const describe = (count: number) =>
    `${count} (${formatAmount(count * (price + deliveryPrice + serviceChargePrice))})`;
  return (
    <View style={styles.lines}>
      {approved > 0 && (
        <Text style={[styles.text, styles.approved]}>{`Approved: ${describe(approved)}`}</Text>
      )}
      {rejected > 0 && (
        <Text style={[styles.text, styles.rejected]}>{`Rejected: ${describe(rejected)}`}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 4 },
  text: { fontSize: 14, fontFamily: fonts.medium },
  approved: { color: '#59d8fd' },
  rejected: { color: '#ff4747' },
});
