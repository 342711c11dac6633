import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, TouchableOpacity, type StyleProp, type TextStyle } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Text } from './Text';

interface Props extends Omit<ComponentPropsWithRef<typeof TouchableOpacity>, 'children'> {
  title: string;
  textStyle?: StyleProp<TextStyle>;
}

/** The bar button at the foot of lists and pages. A `style` replaces its background altogether. */
export function ButtonFlat({ title, textStyle, style = styles.background, ...props }: Props) {
  return (
    <TouchableOpacity role="button" {...props} style={[styles.surface, style]}>
      <Text style={[styles.title, textStyle]}>{title}</Text>
    </TouchableOpacity>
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
  title: {
    flexShrink: 1,
    fontSize: 14,
    fontFamily: fonts.medium,
    color: '#fff',
    textAlign: 'center',
  },
});
