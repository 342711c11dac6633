import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Text } from './Text';

interface Props extends ComponentProps<typeof Text> {
  slim?: boolean;
}

/** The first words of a heading. */
export function Title({ slim = false, style, ...props }: Props) {
  return <Text {...props} style={[styles.title, slim && styles.slim, style]} />;
}

const styles = StyleSheet.create({
  title: { fontSize: 20, fontFamily: fonts.bold, color: colors.PRIMARY },
  slim: { fontSize: 17 },
});
