/*
 * Shows the points for an order's grand total, passed on as the `subtotal` from which the cart's
 * points view works.
 */
import { StyleSheet } from 'react-native';
import type { Paise } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { TarvelPointsEarnedView } from '../cart/TarvelPointsEarnedView';

/** The points that an order earns, among its amounts. */
export const PointsRow = ({ grandTotal }: { grandTotal: Paise }) => (
  <TarvelPointsEarnedView
    subtotal={grandTotal}
    labelStyle={styles.label}
    textStyle={styles.points}
    iconColor={colors.MENU_ICON}
    style={styles.row}
  />
);

/**
 * The padding, font size and label colour equal those of `TotalRow`, so that both kinds of row
 * line up.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 5 },
  label: { fontSize: 16, color: `${colors.PRIMARY}80` },
  points: { fontSize: 16, color: '#000' },
});
