/*
 * Prints the status itself as a label, on the background colour that `STATUS_COLORS` holds for it.
 */
import { StyleSheet } from 'react-native';
import type { OrderStatus } from '@/api/records/orders';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';
import { STATUS_COLORS } from './statusColors';

export const OrderStatusBadge = ({ status }: { status: OrderStatus }) => (
  <Text style={[styles.badge, { backgroundColor: STATUS_COLORS[status] }]}>{status}</Text>
);

/**
 * `overflow` is needed on iOS, where a `Text` otherwise doesn't clip its background to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  badge: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 5,
    overflow: 'hidden',
    color: colors.PRIMARY,
  },
});
