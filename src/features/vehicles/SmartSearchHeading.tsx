import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** A heading within the results of the smart search. */
export const SmartSearchHeading = ({ children }: { children: ReactNode }) => (
  <Text style={styles.text}>{children}</Text>
);

const styles = StyleSheet.create({
  text: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
});
