import type { ComponentProps } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { FormInput } from '@/ui/FormInput';
import { passwordRules } from './passwordRules';

/** A form's field for a new password. For an existing password, set `autoComplete` to "current-password". */
export const PasswordInput = <Values extends FieldValues, Name extends FieldPath<Values>>(
  props: ComponentProps<typeof FormInput<Values, Name>>,
) => (
  <FormInput
    secureTextEntry
    placeholder="Password"
    rules={passwordRules}
    autoComplete="new-password"
    // By default, Android starts even a hidden password with a capital letter.
    autoCapitalize="none"
    autoCorrect={false}
    {...props}
  />
);
