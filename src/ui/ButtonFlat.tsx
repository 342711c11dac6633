import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface Props extends Omit<ComponentPropsWithRef<typeof Pressable>, 'children' | 'style'> {
  title: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The bar button at the foot of lists and pages. A `style` replaces its background altogether. */
export function ButtonFlat({ title, textStyle, style = styles.background, ...props }: Props) {
  return (
    <Pressable
      role="button"
      {...props}
      style={({ pressed }) => [styles.surface, style, pressed && styles.pressed]}
    >
      <Text style={[styles.title, textStyle]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  surface: {
    flex: 1,
    maxHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  background: { backgroundColor: colors.PRIMARY },
  pressed: { opacity: 0.2 },
  title: {
    flexShrink: 1,
    fontSize: 14,
    fontFamily: fonts.medium,
    color: '#fff',
    textAlign: 'center',
  },
});
