/*
 * A form field for a person's name, with shared rules for its characters and length. The caller's
 * props come last, so `rules` given there replace `RULES` entirely.
 */
import type { ComponentProps } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { FormInput } from '@/ui/FormInput';
import { MAX_LENGTH, MIN_LENGTH, NAME } from '@/ui/ValidationPatterns';

const RULES = {
  required: true,
  pattern: NAME,
  minLength: MIN_LENGTH.NAME,
  maxLength: MAX_LENGTH.NAME,
};

/** A form's field for a first or a last name. */
export const NameInput = <Values extends FieldValues, Name extends FieldPath<Values>>(
  props: ComponentProps<typeof FormInput<Values, Name>>,
) => <FormInput needRemoveSpaces autoCorrect={false} rules={RULES} {...props} />;
