import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** Stands above a part of a package's card. */
export const Subheading = ({ children }: { children: ReactNode }) => (
  <Text role="heading" style={styles.text}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  text: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
});
