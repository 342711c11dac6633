import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';

const LENGTH = 6;
const CELLS = Array.from({ length: LENGTH }, (_, index) => index);

interface Props {
  isBusy: boolean;
  hasError: boolean;
  onFill: (code: string) => void;
}

/** Six cells for the digits of a code, covered by one invisible text input. */
export function CodeCells({ isBusy, hasError, onFill }: Props) {
  const { width } = useWindowDimensions();
  const [code, setCode] = useState('');
  const input = useRef<ComponentRef<typeof TextInput>>(null);

  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus());
    return () => clearTimeout(timer);
  }, []);

  const type = (typed: string) => {
    // Ignore input while busy. If the field weren't editable, the keyboard would close.
    if (isBusy) return;
    const digits = typed.replace(/\D/g, '');
    // A digit typed after a full code starts a new code: the old one was wrong.
    const isNext = code.length === LENGTH && digits.length > LENGTH;
    const next = (isNext ? digits.slice(LENGTH) : digits).slice(0, LENGTH);
    setCode(next);
    if (next.length === LENGTH) onFill(next);
  };

  return (
    <View style={[styles.row, { width: width - 80 }]}>
      {CELLS.map((index) => (
        <View key={index} style={[styles.cell, hasError && styles.wrongCell]}>
          <Text style={[styles.digit, hasError && styles.wrongDigit]}>{code[index]}</Text>
        </View>
      ))}
      <TextInput
        ref={input}
        caretHidden
        aria-label="One-time code"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        value={code}
        onChangeText={type}
        style={styles.input}
      />
      {isBusy && <View style={styles.veil} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
    height: 60,
  },
  cell: {
    width: 36,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 5,
  },
  wrongCell: { borderColor: colors.ERROR_MESSAGE },
  digit: { fontSize: 26, fontFamily: fonts.semiBold, color: colors.PRIMARY },
  wrongDigit: { color: colors.ERROR_MESSAGE },
  input: {
    ...StyleSheet.absoluteFill,
    padding: 0,
    // So small that a touch anywhere puts the caret behind the last digit.
    fontSize: 1,
    color: 'transparent',
    backgroundColor: 'transparent',
    outlineWidth: 0,
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
