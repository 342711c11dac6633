import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';

const SUBMIT_AFTER_MS = 1000;

interface Props {
  value: number;
  /** The quantity moves in steps of it. */
  packQty?: number;
  disabled?: boolean;
  onSubmit: (quantity: number) => void;
  /** Told true when a change begins to wait, and false when it has been submitted. */
  updateProductLoading: (isWaiting: boolean) => void;
}

/**
 * How much of a part the customer wants. A new quantity is submitted when she has left it alone for a
 * second, or at once when the field goes away.
 */
export function QuantityInput({
  value,
  packQty = 1,
  disabled = false,
  onSubmit,
  updateProductLoading,
}: Props) {
  const pack = Math.max(packQty, 1);
  const [shown, setShown] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    setShown(value);
  }

  const [change, setChange] = useState<{ quantity: number }>();
  const submitted = useRef(change);
  const changeTo = (quantity: number) => {
    setShown(quantity);
    setChange({ quantity });
    updateProductLoading(true);
  };
  const submit = useEffectEvent(() => {
    if (!change || change === submitted.current) return;
    submitted.current = change;
    onSubmit(change.quantity);
    updateProductLoading(false);
  });

  const [isPressed, setIsPressed] = useState(false);
  useEffect(() => {
    if (isPressed) return;
    const timer = setTimeout(() => submit(), SUBMIT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [change, isPressed]);
  useEffect(() => () => submit(), []);

  const type = (text: string) => {
    const typed = Math.max(1, Number(text.replace(/\D/g, '')));
    if (typed !== shown) changeTo(typed);
  };
  const press = {
    onPressIn: () => setIsPressed(true),
    onPressOut: () => setIsPressed(false),
  };
  const isLeast = shown <= pack;
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label="Decrease quantity"
        hitSlop={8}
        disabled={disabled || isLeast}
        {...press}
        onPress={() => changeTo((Math.ceil(shown / pack) - 1) * pack)}
        style={[styles.button, (disabled || isLeast) && styles.disabled]}
      >
        <Text style={styles.sign}>-</Text>
      </Pressable>
      <TextInput
        aria-label="Quantity"
        value={String(shown)}
        onChangeText={type}
        editable={!disabled && pack === 1}
        selectTextOnFocus
        keyboardType="number-pad"
        style={[styles.number, shown > 999 && styles.wide, pack === 1 && styles.frame]}
      />
      <Pressable
        role="button"
        aria-label="Increase quantity"
        hitSlop={8}
        disabled={disabled}
        {...press}
        onPress={() => changeTo((Math.floor(shown / pack) + 1) * pack)}
        style={[styles.button, styles.filled, disabled && styles.disabled]}
      >
        <Text style={[styles.sign, styles.signOnFilled]}>+</Text>
      </Pressable>
    </View>
  );
}

const SIZE = 30;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: colors.MAIN_ACTION,
  },
  filled: { backgroundColor: colors.MAIN_ACTION },
  disabled: { opacity: 0.5 },
  sign: { fontSize: 22, lineHeight: 26, fontFamily: fonts.bold, color: colors.MAIN_ACTION },
  signOnFilled: { color: '#fff' },
  number: {
    width: 45,
    height: 34,
    padding: 0,
    fontSize: 16,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textAlign: 'center',
  },
  wide: { width: 60 },
  frame: { borderWidth: 1, borderColor: colors.INPUT_BORDER, borderRadius: 4 },
});
