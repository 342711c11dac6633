/*
 * Gives the sections of a card one common heading style, and the heading role that lets screen
 * readers announce them as headings.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** The heading of a section in a package's card. */
export const Subheading = ({ children }: { children: ReactNode }) => (
  <Text role="heading" style={styles.text}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  text: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
});
