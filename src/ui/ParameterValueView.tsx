import type { ReactNode } from 'react';
import { Share, StyleSheet, View } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface Props {
  label: string;
  /** Drawn in place of the label. */
  labelComponent?: ReactNode;
  value?: string | number | boolean | null;
  /** Drawn in place of the value. */
  valueComponent?: ReactNode;
  fullWidth?: boolean;
  /** A press on the label shares the value. */
  share?: boolean;
}

function toText(label: string, value: Props['value']): string {
  if (typeof value === 'boolean') return value ? 'Yes ' : 'No';
  const text = String(value ?? '');
  if (['usa', 'prc'].includes(text.toLowerCase().replaceAll('.', ''))) return text.toUpperCase();
  if (label !== 'Country of Origin') return text;
  return text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());
}

/** A fact about a part or an order: its name above its value. */
export function ParameterValueView({
  label,
  labelComponent,
  value,
  valueComponent,
  fullWidth = false,
  share = false,
}: Props) {
  const text = toText(label, value);
  const labelText = labelComponent ?? <Text style={styles.label}>{label}</Text>;
  // In a browser, `share` rejects when the customer closes the share sheet.
  const shareValue = () => Share.share({ title: label, message: text }).catch(() => undefined);
  return (
    <View style={[styles.cell, fullWidth && styles.fullWidth]}>
      {share ? (
        <Pressable role="button" onPress={shareValue}>
          {labelText}
        </Pressable>
      ) : (
        labelText
      )}
      {valueComponent ?? <Text style={styles.value}>{text}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { width: '50%', paddingRight: 10, paddingBottom: 15 },
  fullWidth: { width: '100%', paddingRight: 0 },
  label: {
    marginBottom: 5,
    fontSize: 12,
    fontFamily: fonts.regular,
    color: colors.MENU_ICON,
  },
  value: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
});
