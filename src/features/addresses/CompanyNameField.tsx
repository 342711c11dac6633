/*
 * Wraps the general form input with the rules and keyboard hints for a company's name, for a form
 * with values of any shape. The caller's props come after the defaults and can replace them, but
 * `rules` follows last and is fixed.
 */
import type { ComponentProps } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { companyNameValidator } from '@/ui/companyNameValidator';
import { FormInput } from '@/ui/FormInput';
import { MAX_LENGTH } from '@/ui/ValidationPatterns';

/**
 * `wrongCompanyName` is the error type that the form reports when the validator rejects a name.
 */
const RULES = {
  required: true,
  maxLength: MAX_LENGTH.COMPANY_NAME,
  validate: { wrongCompanyName: companyNameValidator },
};

/** The field for the company's name, which its invoices show. */
export const CompanyNameField = <Values extends FieldValues, Name extends FieldPath<Values>>(
  props: Omit<ComponentProps<typeof FormInput<Values, Name>>, 'rules'>,
) => (
  <FormInput
    needRemoveSpaces
    needPlainPunctuation
    placeholder="Company name"
    autoComplete="organization"
    {...props}
    rules={RULES}
  />
);
