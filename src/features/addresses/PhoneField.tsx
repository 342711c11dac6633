import { FormInput } from '@/ui/FormInput';
import { PHONE } from '@/ui/ValidationPatterns';
import type { AddressForm } from './AddressValues';
import type { FieldPlacer } from './useFieldPositions';

interface Props {
  form: AddressForm;
  onPlace?: FieldPlacer;
}

const PHONE_LENGTH = 10;

const RULES = {
  required: true,
  pattern: PHONE,
  minLength: PHONE_LENGTH,
  maxLength: PHONE_LENGTH,
};

/** The number that is called when the parcel or the bill needs it. */
export const PhoneField = ({ form, onPlace }: Props) => (
  <FormInput
    control={form.control}
    name="phone"
    placeholder="Mobile"
    rules={RULES}
    keyboardType="phone-pad"
    autoComplete="tel"
    onLayout={({ nativeEvent }) => onPlace?.('phone', nativeEvent.layout.y)}
  />
);
