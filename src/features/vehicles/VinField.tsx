import type { ComponentProps } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { FormInput } from '@/ui/FormInput';
import { ValidationPatterns } from '@/ui/ValidationPatterns';

const RULES = {
  pattern: ValidationPatterns.VIN,
  maxLength: ValidationPatterns.MAX_LENGTH.VIN,
};

/** Takes a car's VIN, which may be left out. */
export const VinField = <Values extends FieldValues, Name extends FieldPath<Values>>(
  props: Omit<ComponentProps<typeof FormInput<Values, Name>>, 'rules'>,
) => (
  <FormInput
    placeholder="VIN"
    autoCapitalize="characters"
    autoCorrect={false}
    {...props}
    rules={RULES}
  />
);
