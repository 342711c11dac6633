import type { ReactNode } from 'react';
import { StyleSheet, View, type PressableProps } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface Props extends Pick<PressableProps, 'onPressIn' | 'onPressOut'> {
  quantity: number;
  /** The part is sold in packs of this size: the buttons change the quantity by whole packs, down to one. */
  packQty: number;
  most?: number;
  disabled?: boolean;
  onChange: (quantity: number) => void;
  color?: string;
  size?: number;
  /** The field that shows the quantity. */
  children: ReactNode;
}

/** The buttons that lower and raise a quantity, on both sides of its field. */
export function QuantitySteps({
  quantity,
  packQty,
  most = Infinity,
  disabled = false,
  onChange,
  color = colors.MAIN_ACTION,
  size = 30,
  children,
  ...pressProps
}: Props) {
  const shape = { width: size, height: size, borderRadius: size / 2, borderColor: color };
  const isDecreaseDisabled = disabled || quantity <= packQty;
  const isIncreaseDisabled = disabled || quantity >= most;
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label="Decrease quantity"
        hitSlop={8}
        disabled={isDecreaseDisabled}
        {...pressProps}
        onPress={() => onChange((Math.ceil(quantity / packQty) - 1) * packQty)}
        style={[styles.button, shape, isDecreaseDisabled && styles.disabled]}
      >
        <Text style={[styles.sign, { color }]}>-</Text>
      </Pressable>
      {children}
      <Pressable
        role="button"
        aria-label="Increase quantity"
        hitSlop={8}
        disabled={isIncreaseDisabled}
        {...pressProps}
        onPress={() => onChange((Math.floor(quantity / packQty) + 1) * packQty)}
        style={[
          styles.button,
          shape,
          { backgroundColor: color },
          isIncreaseDisabled && styles.disabled,
        ]}
      >
        <Text style={[styles.sign, styles.signOnFilled]}>+</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  disabled: { opacity: 0.5 },
  sign: { fontSize: 22, lineHeight: 26, fontFamily: fonts.bold },
  signOnFilled: { color: '#fff' },
});
