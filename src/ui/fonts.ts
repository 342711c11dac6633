import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

/** The app's typeface, registered as one font for each weight. */
export const fonts = {
  regular: 'Inter-Regular',
  medium: 'Inter-Medium',
  semiBold: 'Inter-SemiBold',
  bold: 'Inter-Bold',
  black: 'Inter-Black',
} as const;

type FontName = (typeof fonts)[keyof typeof fonts];

const FONT_BY_WEIGHT: Record<string, FontName> = {
  medium: fonts.medium,
  500: fonts.medium,
  semibold: fonts.semiBold,
  600: fonts.semiBold,
  bold: fonts.bold,
  700: fonts.bold,
  800: fonts.bold,
  heavy: fonts.black,
  black: fonts.black,
  900: fonts.black,
};

/**
 * The font of a text: the one its style names, else the typeface's font for its weight. The weight
 * itself is always "normal": a phone would draw a bold font bolder still.
 */
export function fontStyle(style: StyleProp<TextStyle>): TextStyle {
  const { fontFamily, fontWeight } = StyleSheet.flatten(style) ?? {};
  const isNamed = fontFamily !== undefined && fontFamily !== 'Inter';
  return {
    fontFamily: isNamed ? fontFamily : (FONT_BY_WEIGHT[String(fontWeight)] ?? fonts.regular),
    fontWeight: 'normal',
  };
}
