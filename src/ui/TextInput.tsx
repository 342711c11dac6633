import type { ComponentPropsWithRef } from 'react';
import { TextInput as PlatformTextInput } from 'react-native';
import { fontStyle } from './fonts';

/** The bare input beneath the app's fields: in its typeface, and never scaled by the system. */
export function TextInput({ style, ...props }: ComponentPropsWithRef<typeof PlatformTextInput>) {
  return (
    <PlatformTextInput {...props} allowFontScaling={false} style={[style, fontStyle(style)]} />
  );
}
