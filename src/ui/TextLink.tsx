import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Text } from './Text';

interface Props {
  title: string;
  onPress: () => void;
  /** Shows a spinner before the text and takes no presses. */
  loading?: boolean;
}

/** An underlined text in the middle of its line: a lesser way to go on, below the main one. */
export function TextLink({ title, onPress, loading = false }: Props) {
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={loading}
      hitSlop={10}
      onPress={onPress}
      style={styles.link}
    >
      {loading && <ActivityIndicator size={14} color={colors.PRIMARY} />}
      <Text style={styles.text}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6 },
  text: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
});
