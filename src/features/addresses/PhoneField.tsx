/*
 * Connects the phone input to the address form and stores a sanitized number in place of the typed
 * text. `sanitizePhone` gets the new text together with the stored value.
 */
import { sanitizePhone } from '@/features/account/typedDigits';
import { FormInput } from '@/ui/FormInput';
import { useFormField } from '@/ui/useFormField';
import { PHONE } from '@/ui/ValidationPatterns';
import type { AddressForm } from './AddressValues';
import type { FieldPlacer } from './useFieldPositions';

interface Props {
  form: AddressForm;
  onPlace?: FieldPlacer;
}

/**
 * Limits the stored number, not the input: '+91 98470 12345' has 15 characters and would be cut
 * off before sanitizing.
 */
const PHONE_LENGTH = 10;

const RULES = {
  required: true,
  pattern: PHONE,
  minLength: PHONE_LENGTH,
  maxLength: PHONE_LENGTH,
};

/** The contact's phone number: ten digits, without the country code. */
export function PhoneField({ form: { control }, onPlace }: Props) {
  // The hook and the input share one field name, so both get the same rules.
  const { field } = useFormField({ control, name: 'phone', rules: RULES });
  return (
    <FormInput
      control={control}
      name="phone"
      placeholder="Mobile"
      rules={RULES}
      maxLength={undefined}
      onChangeText={(text) => field.onChange(sanitizePhone(text, field.value))}
      keyboardType="phone-pad"
      autoComplete="tel"
      onLayout={({ nativeEvent }) => onPlace?.('phone', nativeEvent.layout.y)}
    />
  );
}
