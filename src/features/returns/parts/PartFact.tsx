import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { Text } from '@/ui/Text';

interface Props {
  label: string;
  children: ReactNode;
  /** The text always fits in the line, so it doesn't need to fade out at the end. */
  isShort?: boolean;
}

/** A fact about a returned part, in one line. */
export function PartFact({ label, children, isShort = false }: Props) {
  const start = <Text style={styles.label}>{`${label} `}</Text>;
  if (isShort) {
    return (
      <Text style={styles.text}>
        {start}
        {children}
      </Text>
    );
  }
  return (
    <FadeText containerStyle={styles.line} style={styles.text}>
      {start}
      {children}
    </FadeText>
  );
}

const styles = StyleSheet.create({
  line: { flexGrow: 0 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  label: { color: colors.MENU_ICON },
});
