import type { ComponentProps } from 'react';
import type { FieldPath, FieldValues, RegisterOptions } from 'react-hook-form';
import { FormInput } from '@/ui/FormInput';
import { sanitizeCode } from '@/ui/sanitizeCode';
import { useFormField } from '@/ui/useFormField';
import { GST } from '@/ui/ValidationPatterns';

interface Props<Values extends FieldValues, Name extends FieldPath<Values>> extends Omit<
  ComponentProps<typeof FormInput<Values, Name>>,
  'onChangeText' | 'onTextInputChange' | 'maxLength'
> {
  /** Merged over the field's own rules. */
  rules?: RegisterOptions<Values, Name>;
  /** Called with the number as stored, after every change. */
  afterChangeText?: (gst: string) => void;
}

const GST_LENGTH = 15;

/** The field for a company's GST number. It validates the format only: the parent has the shop check it. */
export function GstField<Values extends FieldValues, Name extends FieldPath<Values>>({
  rules,
  afterChangeText,
  ...props
}: Props<Values, Name>) {
  const allRules = {
    required: true,
    pattern: GST,
    minLength: GST_LENGTH,
    maxLength: GST_LENGTH,
    ...rules,
  };
  const { control, name } = props;
  const { field } = useFormField({ control, name, rules: allRules });

  const storeNumber = (text: string) => {
    const gst = sanitizeCode(text, field.value ?? '', GST_LENGTH);
    field.onChange(gst);
    afterChangeText?.(gst);
  };
  return (
    <FormInput
      placeholder="GST number"
      autoCapitalize="characters"
      autoCorrect={false}
      {...props}
      rules={allRules}
      maxLength={undefined}
      onChangeText={storeNumber}
    />
  );
}
