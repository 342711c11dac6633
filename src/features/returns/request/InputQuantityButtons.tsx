import type { FieldPath, FieldValues } from 'react-hook-form';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/ui/colors';
import { ruleValue } from '@/ui/fieldErrors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';
import { useFormField, type FormFieldProps } from '@/ui/useFormField';

interface Props<Values extends FieldValues, Name extends FieldPath<Values>> extends FormFieldProps<
  Values,
  Name
> {
  /** The quantity moves in steps of it. */
  packQty?: number;
  canReturnQty: number;
  disabled?: boolean;
  /** Whether the number can be typed. */
  editable?: boolean;
  onLayout?: ViewProps['onLayout'];
}

/** How many units she returns. Its field holds the number as text, and no text for none. */
export function InputQuantityButtons<Values extends FieldValues, Name extends FieldPath<Values>>({
  packQty = 1,
  canReturnQty,
  disabled = false,
  editable = packQty <= 1,
  onLayout,
  ...binding
}: Props<Values, Name>) {
  const { field } = useFormField(binding);
  const pack = Math.max(packQty, 1);
  const quantity = Number(field.value) || 0;
  const type = (text: string) => {
    const digits = text.replace(/\D/g, '');
    const typed = Number(digits) >= 1 ? digits : '';
    if (typed !== String(field.value ?? '')) field.onChange(typed);
  };
  return (
    <View onLayout={onLayout} style={styles.row}>
      <StepButton
        sign="-"
        label="Decrease quantity"
        disabled={disabled || quantity <= pack}
        onPress={() => field.onChange(String((Math.ceil(quantity / pack) - 1) * pack))}
      />
      <TextInput
        ref={(instance) => {
          field.ref(instance);
        }}
        aria-label="Quantity"
        value={quantity ? String(field.value) : ''}
        onChangeText={type}
        onBlur={field.onBlur}
        editable={editable}
        maxLength={ruleValue(binding.rules?.maxLength)}
        keyboardType="number-pad"
        style={[styles.number, pack === 1 && styles.frame]}
      />
      <StepButton
        isFilled
        sign="+"
        label="Increase quantity"
        disabled={disabled || quantity >= canReturnQty}
        onPress={() => field.onChange(String((Math.floor(quantity / pack) + 1) * pack))}
      />
    </View>
  );
}

interface StepButtonProps {
  sign: string;
  label: string;
  isFilled?: boolean;
  disabled: boolean;
  onPress: () => void;
}

const StepButton = ({ sign, label, isFilled = false, disabled, onPress }: StepButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    hitSlop={8}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, isFilled && styles.filled, disabled && styles.disabled]}
  >
    <Text style={[styles.sign, isFilled && styles.signOnFilled]}>{sign}</Text>
  </Pressable>
);

const SIZE = 34;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderWidth: 1,
    borderColor: colors.PRIMARY,
    borderRadius: SIZE / 2,
    backgroundColor: '#fff',
  },
  filled: { backgroundColor: colors.PRIMARY },
  disabled: { opacity: 0.5 },
  sign: { fontSize: 22, lineHeight: 26, fontFamily: fonts.bold, color: colors.PRIMARY },
  signOnFilled: { color: '#fff' },
  number: {
    width: 56,
    height: 40,
    padding: 0,
    fontSize: 16,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textAlign: 'center',
  },
  frame: { borderWidth: 1, borderColor: colors.INPUT_BORDER, borderRadius: 4 },
});
