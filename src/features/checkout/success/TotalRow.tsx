/*
 * Draws a label, an optional hint and an amount in one line, with the amount at the right edge.
 * `isGrand` swaps the label's style but only adds to the amount's style, so the latter keeps its
 * growth and alignment.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

interface Props {
  label: string;
  /**
   * Without it the amount stays blank, but the row keeps its place.
   */
  value?: string;
  /** Explains the row, after its label. */
  hint?: ReactNode;
  isGrand?: boolean;
  /**
   * Applied last, so it overrides the grand style too.
   */
  valueStyle?: StyleProp<TextStyle>;
}

/** One of the amounts that an order's total is made of, or the total itself. */
export const TotalRow = ({ label, value, hint, isGrand = false, valueStyle }: Props) => (
  <View style={styles.row}>
    <Text style={isGrand ? styles.grandLabel : styles.label}>{label}</Text>
    {hint}
    <Text style={[styles.value, isGrand && styles.grandValue, valueStyle]}>{value}</Text>
  </View>
);

/**
 * The suffix 80 is an alpha of 128 out of 255, about half opaque, and needs `colors.PRIMARY` to be
 * a six-digit hex colour.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 5 },
  label: { flexShrink: 1, fontSize: 16, color: `${colors.PRIMARY}80` },
  value: { flexGrow: 1, fontSize: 16, textAlign: 'right', color: '#000' },
  grandLabel: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  grandValue: { fontSize: 17, fontFamily: fonts.bold, color: colors.PRIMARY },
});
