import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

/** A component in one of its states, with a title above. */
export function Example({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.example}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  example: { gap: 8 },
  title: { fontSize: 12, color: colors.BLOCK_TEXT },
});
