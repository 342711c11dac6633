import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { colors } from './colors';
import { Text } from './Text';

interface Props {
  children: ReactNode;
  style?: StyleProp<TextStyle>;
}

/** A text on a dashed line, as part numbers are shown. */
export function DashedText({ children, style }: Props) {
  return <Text style={[styles.text, style]}>{children}</Text>;
}

const styles = StyleSheet.create({
  text: { borderBottomWidth: 1, borderStyle: 'dashed', borderColor: colors.PRIMARY },
});
