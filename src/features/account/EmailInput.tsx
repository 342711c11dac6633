/*
 * A form field for an e-mail address, with a fitting keyboard and completion. The caller's props
 * come last, so `rules` given there replace the default ones entirely.
 */
import type { ComponentProps } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { FormInput } from '@/ui/FormInput';
import { EMAIL } from '@/ui/ValidationPatterns';

export const EmailInput = <Values extends FieldValues, Name extends FieldPath<Values>>(
  props: ComponentProps<typeof FormInput<Values, Name>>,
) => (
  <FormInput
    placeholder="Email"
    rules={{ required: true, pattern: EMAIL }}
    keyboardType="email-address"
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="email"
    {...props}
  />
);
