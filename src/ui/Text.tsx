import { createContext, use, type ComponentPropsWithRef } from 'react';
import { StyleSheet, Text as PlatformText } from 'react-native';
import { fontStyle } from './fonts';
import { recordTaps } from './recentTaps';

const InsideText = createContext(false);

/**
 * Every text of the app: in the app's typeface, chosen by `fontFamily` or `fontWeight`, and the same
 * size whatever the system's font-size setting. A text within a text takes over the outer one's font.
 */
export function Text({ style, onPress, ...props }: ComponentPropsWithRef<typeof PlatformText>) {
  const isInsideText = use(InsideText);
  const { fontFamily, fontWeight } = StyleSheet.flatten(style) ?? {};
  const inheritsFont = isInsideText && fontFamily === undefined && fontWeight === undefined;
  const text = (
    <PlatformText
      {...props}
      onPress={recordTaps(onPress) ?? undefined}
      allowFontScaling={false}
      style={inheritsFont ? style : [style, fontStyle(style)]}
    />
  );
  return isInsideText ? text : <InsideText value>{text}</InsideText>;
}
