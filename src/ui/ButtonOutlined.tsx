import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonSolid } from './ButtonSolid';
import { colors } from './colors';

/** The standard button for a secondary action: white, with a border. */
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
  // Padding and border add up to the padding of `ButtonSolid`, so that both are equally high.
  surface: { padding: 9, borderWidth: 1, borderColor: colors.PRIMARY, backgroundColor: '#fff' },
  disabled: { opacity: 0.5 },
  title: { color: colors.PRIMARY },
});
