/*
 * Draws a centred, underlined text that works as a button and hands each press to the caller. The
 * `hitSlop` widens the touch area by 10 on every side, since the text itself is small.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

interface Props {
  title: string;
  onPress: () => void;
}

/** Another way to name a car, offered below the main one. */
export function TextLink({ title, onPress }: Props) {
  return (
    <Pressable role="button" hitSlop={10} onPress={onPress} style={styles.link}>
      <Text style={styles.text}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  text: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
});
