import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { Text } from '@/ui/Text';

interface Props {
  label: string;
  /** A string, or an element to render instead of one. */
  children: ReactNode;
  color?: string;
  fullWidth?: boolean;
  /** Stands after the text. */
  end?: ReactNode;
}

/** A fact about a return: its name above its value. */
export const ReturnFact = ({ label, children, color, fullWidth, end }: Props) => (
  <ParameterValueView
    label={label}
    fullWidth={fullWidth}
    valueComponent={
      <View style={styles.row}>
        {typeof children === 'string' ? (
          <Text style={[valueStyle, color !== undefined && { color }]}>{children}</Text>
        ) : (
          children
        )}
        {end}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: {
    flexShrink: 1,
    fontSize: 16,
    lineHeight: 22,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
  },
});

export const valueStyle = styles.value;
