import type { ComponentProps } from 'react';
import type { FieldError, FieldPath, FieldValues, RegisterOptions } from 'react-hook-form';
import { View } from 'react-native';
import type { PinInfo } from '@/api/records/customer';
import { sanitizeDigits } from '@/features/account/typedDigits';
import { AlertMessage } from '@/ui/AlertMessage';
import { ErrorLine } from '@/ui/ErrorLine';
import { textFieldError } from '@/ui/fieldErrors';
import { FormInput } from '@/ui/FormInput';
import { useFormField } from '@/ui/useFormField';
import { PIN } from '@/ui/ValidationPatterns';

type FieldProps<Values extends FieldValues, Name extends FieldPath<Values>> = ComponentProps<
  typeof FormInput<Values, Name>
>;

interface Props<Values extends FieldValues, Name extends FieldPath<Values>> extends Omit<
  FieldProps<Values, Name>,
  'onChangeText' | 'onTextInputChange' | 'rules' | 'maxLength'
> {
  /** Merged over the field's own rules. */
  rules?: RegisterOptions<Values, Name>;
  /** The result of checking a PIN. The field rejects that PIN if the shop doesn't deliver to it. */
  pinInfo?: PinInfo | null;
  /** Called with the PIN as stored, after every change. */
  afterChangeText?: (pin: string) => void;
  /** Shows an error from the server in an alert box, not as a line of text. */
  styledWrongPin?: boolean;
}

export const PIN_LENGTH = 6;

const LENGTH_RULES = { maxLength: PIN_LENGTH, minLength: PIN_LENGTH, pattern: PIN };

const WRONG_PIN = 'Wrong PIN';

const refuseBlocked = (pinInfo: PinInfo | null | undefined) => (pin: unknown) =>
  (pinInfo?.checkoutBlocked && pinInfo.pin === Number(pin) && pinInfo.checkoutBlockedMessage) ||
  true;

function getErrorText(error: FieldError, name: string): string | undefined {
  if (error.type === 'api') return error.message || WRONG_PIN;
  if (error.type === 'checkoutBlocked') return error.message;
  return textFieldError(error, { name, rules: LENGTH_RULES });
}

/** The field for an Indian PIN code. It validates the format only: the parent has the shop check the PIN. */
export function InputPin<Values extends FieldValues, Name extends FieldPath<Values>>({
  rules,
  pinInfo,
  afterChangeText,
  styledWrongPin = false,
  hideErrors = false,
  containerStyle,
  onLayout,
  ...props
}: Props<Values, Name>) {
  const ownChecks = { checkoutBlocked: refuseBlocked(pinInfo) };
  const hostChecks =
    typeof rules?.validate === 'function' ? { validate: rules.validate } : rules?.validate;
  const allRules = {
    required: true,
    ...LENGTH_RULES,
    ...rules,
    validate: { ...ownChecks, ...hostChecks },
  };
  const { control, name, defaultValue, errors } = props;
  const { field, error } = useFormField({ control, name, defaultValue, errors, rules: allRules });

  const storePin = (text: string) => {
    const pin = sanitizeDigits(text, field.value ?? '', PIN_LENGTH);
    // A seventh digit is dropped and leaves the PIN unchanged: don't make the parent check it again.
    if (pin.length === PIN_LENGTH && pin === field.value) return;
    field.onChange(pin);
    afterChangeText?.(pin);
  };
  return (
    <View style={containerStyle} onLayout={onLayout}>
      <FormInput
        keyboardType="number-pad"
        autoComplete="postal-code"
        textContentType="postalCode"
        placeholder="Pincode"
        {...props}
        rules={allRules}
        maxLength={undefined}
        onChangeText={storePin}
        hideErrors
      />
      {!hideErrors &&
        (styledWrongPin && error?.type === 'api' ? (
          <AlertMessage type="error" message={WRONG_PIN} />
        ) : (
          <ErrorLine text={error && getErrorText(error, name)} />
        ))}
    </View>
  );
}
