/*
 * Connects a quantity in a form to a text input between two step buttons. The form holds text,
 * while the buttons work with numbers, so the value is converted in both directions. Buttons and
 * typing both write through `field.onChange`.
 */
import type { FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/ui/colors';
import { ruleValue } from '@/ui/fieldErrors';
import { fonts } from '@/ui/fonts';
import { QuantitySteps } from '@/ui/QuantitySteps';
import { TextInput } from '@/ui/TextInput';
import { useFormField, type FormFieldProps } from '@/ui/useFormField';

interface Props<Values extends FieldValues, Name extends FieldPath<Values>> extends FormFieldProps<
  Values,
  Name
> {
  /** The part is sold in packs of this size: the buttons change the quantity by whole packs. */
  packQty?: number;
  /**
   * The limit of the buttons. Typed numbers can exceed it, so the form needs a `max` rule as well.
   */
  canReturnQty: number;
  disabled?: boolean;
  /** Whether the number can be typed. */
  editable?: boolean;
  onLayout?: ViewProps['onLayout'];
}

/** The field for the number of units to return. Its value is a string, which is empty for no quantity. */
export function InputQuantityButtons<Values extends FieldValues, Name extends FieldPath<Values>>({
  packQty = 1,
  canReturnQty,
  disabled = false,
  editable = packQty <= 1,
  onLayout,
  ...binding
}: Props<Values, Name>) {
  const { field } = useFormField(binding);
  // Keeps the step at 1 or more, as a pack size of 0 would leave the buttons without effect.
  const pack = Math.max(packQty, 1);
  // Empty, missing or non-numeric values count as 0, for which the input shows no text.
  const quantity = Number(field.value) || 0;
  // Keeps only the digits, and clears the field if they are less than 1: "1 2" becomes "12", while
  // "0" and "many" become "".
  const type = (text: string) => {
    const digits = text.replace(/\D/g, '');
    const typed = Number(digits) >= 1 ? digits : '';
    // Skips the change if the cleaned text equals the value, such as "3a" typed over "3".
    if (typed !== String(field.value ?? '')) field.onChange(typed);
  };
  return (
    <View onLayout={onLayout}>
      <QuantitySteps
        quantity={quantity}
        packQty={pack}
        most={canReturnQty}
        disabled={disabled}
        onChange={(units) => field.onChange(String(units))}
        color={colors.PRIMARY}
        size={34}
      >
        <TextInput
          ref={(instance) => {
            // Gives the input to the form, which can then focus it if the quantity is invalid.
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
      </QuantitySteps>
    </View>
  );
}

const styles = StyleSheet.create({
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
