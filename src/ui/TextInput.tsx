import type { ComponentPropsWithRef } from 'react';
import { TextInput as PlatformTextInput } from 'react-native';
import { fontStyle } from './fonts';

/** The text input of all the app's fields: in the app's typeface, whatever the system's font-size setting. */
export function TextInput({ style, ...props }: ComponentPropsWithRef<typeof PlatformTextInput>) {
  return (
    <PlatformTextInput {...props} allowFontScaling={false} style={[style, fontStyle(style)]} />
  );
}
