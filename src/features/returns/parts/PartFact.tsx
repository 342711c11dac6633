import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { Text } from '@/ui/Text';

/** A fact about a returned part, in one line. */
export const PartFact = ({ label, children }: { label: string; children: ReactNode }) => (
  <FadeText containerStyle={styles.line} style={styles.text}>
    <Text style={styles.label}>{`${label} `}</Text>
    {children}
  </FadeText>
);

const styles = StyleSheet.create({
  line: { flexGrow: 0 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  label: { color: colors.MENU_ICON },
});
