import { FormInput } from '@/ui/FormInput';
import { MAX_LENGTH, MIN_LENGTH, NAME } from '@/ui/ValidationPatterns';
import type { AddressForm } from './AddressValues';
import { PhoneField } from './PhoneField';
import type { FieldPlacer } from './useFieldPositions';

interface Props {
  form: AddressForm;
  onPlace?: FieldPlacer;
}

const RULES = {
  required: true,
  pattern: NAME,
  minLength: MIN_LENGTH.NAME,
  maxLength: MAX_LENGTH.NAME,
};

/** Who gets the parcels of a shipping address. */
export const ContactFields = ({ form, onPlace }: Props) => (
  <>
    <FormInput
      needRemoveSpaces
      control={form.control}
      name="first_name"
      placeholder="First Name"
      rules={RULES}
      autoComplete="name"
      onLayout={({ nativeEvent }) => onPlace?.('first_name', nativeEvent.layout.y)}
    />
    <FormInput
      needRemoveSpaces
      control={form.control}
      name="last_name"
      placeholder="Last Name"
      rules={RULES}
      autoComplete="family-name"
      onLayout={({ nativeEvent }) => onPlace?.('last_name', nativeEvent.layout.y)}
    />
    <PhoneField form={form} onPlace={onPlace} />
  </>
);
