import type { ComponentPropsWithRef } from 'react';
import { TextInput as PlatformTextInput } from 'react-native';
import { fontStyle } from './fonts';
import { toLatinDigits } from './toLatinDigits';

/** The text input of all the app's fields: in the app's typeface, whatever the system's font-size setting. */
export function TextInput({
  style,
  onChangeText,
  ...props
}: ComponentPropsWithRef<typeof PlatformTextInput>) {
  const isNumberPad = props.keyboardType === 'number-pad' || props.keyboardType === 'phone-pad';
  return (
    <PlatformTextInput
      // An iPhone's number pad has no key that closes it. With a `returnKeyType`, it gets a bar with one.
      returnKeyType={isNumberPad ? 'done' : undefined}
      {...props}
      // A number pad may have the digits of the phone's language.
      onChangeText={(text) => onChangeText?.(isNumberPad ? toLatinDigits(text) : text)}
      allowFontScaling={false}
      style={[style, fontStyle(style)]}
    />
  );
}
