import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonSolid } from './ButtonSolid';
import { colors } from './colors';

/** A standard button for what is not the main thing to do: white, with a border. */
export function ButtonOutlined({ style, textStyle, ...props }: ComponentProps<typeof ButtonSolid>) {
  return (
    <ButtonSolid
      {...props}
      style={[styles.surface, props.disabled && styles.disabled, style]}
      textStyle={[styles.title, textStyle]}
    />
  );
}

const styles = StyleSheet.create({
  // With its border as high as a filled button.
  surface: { padding: 9, borderWidth: 1, borderColor: colors.PRIMARY, backgroundColor: '#fff' },
  disabled: { opacity: 0.5 },
  title: { color: colors.PRIMARY },
});
