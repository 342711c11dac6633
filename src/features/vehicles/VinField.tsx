import type { ComponentProps } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { FormInput } from '@/ui/FormInput';
import { sanitizeCode } from '@/ui/sanitizeCode';
import { useFormField } from '@/ui/useFormField';
import { ValidationPatterns } from '@/ui/ValidationPatterns';

const { VIN, MAX_LENGTH } = ValidationPatterns;

const RULES = { pattern: VIN, maxLength: MAX_LENGTH.VIN };

/** Takes a car's VIN, which may be left out. */
export function VinField<Values extends FieldValues, Name extends FieldPath<Values>>(
  props: Omit<ComponentProps<typeof FormInput<Values, Name>>, 'rules' | 'onChangeText'>,
) {
  const { control, name } = props;
  const { field } = useFormField({ control, name, rules: RULES });
  return (
    <FormInput
      placeholder="VIN"
      autoCapitalize="characters"
      autoCorrect={false}
      {...props}
      rules={RULES}
      // `sanitizeCode` limits the length. A `maxLength` would cut the end off a pasted VIN with spaces.
      maxLength={undefined}
      onChangeText={(text) => field.onChange(sanitizeCode(text, field.value ?? '', MAX_LENGTH.VIN))}
    />
  );
}
