import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { QuantitySteps } from '@/ui/QuantitySteps';
import { TextInput } from '@/ui/TextInput';

const SUBMIT_AFTER_MS = 1000;

interface Props {
  value: number;
  /** The part is sold in packs of this size: the buttons change the quantity by whole packs. */
  packQty?: number;
  disabled?: boolean;
  onSubmit: (quantity: number) => void;
  /** Called with true when the quantity changes, and with false once it is submitted. */
  updateProductLoading: (isWaiting: boolean) => void;
}

/**
 * The quantity of a cart line. A new quantity is submitted one second after the last change, or at once
 * on unmount.
 */
export function QuantityInput({
  value,
  packQty = 1,
  disabled = false,
  onSubmit,
  updateProductLoading,
}: Props) {
  const pack = Math.max(packQty, 1);
  const [displayed, setDisplayed] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  if (value !== lastValue) {
    setLastValue(value);
    setDisplayed(value);
  }

  const [change, setChange] = useState<{ quantity: number }>();
  const submitted = useRef(change);
  const changeTo = (quantity: number) => {
    setDisplayed(quantity);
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

  /** An emptied field shows a 1 as its placeholder. In its text, the next digit would follow that 1. */
  const [isEmptied, setIsEmptied] = useState(false);
  const type = (text: string) => {
    const typed = Number(text.replace(/\D/g, ''));
    setIsEmptied(typed === 0);
    const quantity = Math.max(1, typed);
    if (quantity !== displayed) changeTo(quantity);
  };
  return (
    <QuantitySteps
      quantity={displayed}
      packQty={pack}
      disabled={disabled}
      onChange={changeTo}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
    >
      <TextInput
        aria-label="Quantity"
        value={isEmptied && displayed === 1 ? '' : String(displayed)}
        placeholder="1"
        placeholderTextColor={colors.PRIMARY}
        onChangeText={type}
        editable={!disabled && pack === 1}
        selectTextOnFocus
        keyboardType="number-pad"
        style={[styles.number, displayed > 999 && styles.wide, pack === 1 && styles.frame]}
      />
    </QuantitySteps>
  );
}

const styles = StyleSheet.create({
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
