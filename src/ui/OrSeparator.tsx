import { StyleSheet, View } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Text } from './Text';

/** Separates two alternatives, such as two ways to sign in. */
export function OrSeparator({ text = 'OR' }: { text?: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.line} />
      <Text style={styles.text}>{text}</Text>
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  line: { width: 60, height: 1, backgroundColor: colors.INPUT_BORDER },
  text: { fontSize: 12, fontFamily: fonts.medium, color: colors.BLOCK_TEXT },
});
