/*
 * Renders its children as bold text in the primary colour, with the heading role so that screen
 * readers can present it as a heading and not as plain text.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** Names a group of fields in the forms for addresses. */
export const FormHeading = ({ children }: { children: ReactNode }) => (
  <Text role="heading" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  heading: {
    marginTop: 8,
    marginBottom: 12,
    fontSize: 18,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
  },
});
