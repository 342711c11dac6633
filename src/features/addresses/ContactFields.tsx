/*
 * Binds two name fields and the phone field to the parent's form. When a name field is laid out,
 * it reports its vertical position under its form name, so that the parent can tell where to
 * scroll for an error.
 */
import { NameInput } from '@/features/account/NameInput';
import type { AddressForm } from './AddressValues';
import { PhoneField } from './PhoneField';
import type { FieldPlacer } from './useFieldPositions';

interface Props {
  form: AddressForm;
  /**
   * Optional: without it the positions of the name fields are dropped.
   */
  onPlace?: FieldPlacer;
}

/** The fields for the recipient's name and phone number. */
export const ContactFields = ({ form, onPlace }: Props) => (
  <>
    <NameInput
      control={form.control}
      name="first_name"
      placeholder="First Name"
      autoComplete="name"
      onLayout={({ nativeEvent }) => onPlace?.('first_name', nativeEvent.layout.y)}
    />
    <NameInput
      control={form.control}
      name="last_name"
      placeholder="Last Name"
      autoComplete="family-name"
      onLayout={({ nativeEvent }) => onPlace?.('last_name', nativeEvent.layout.y)}
    />
    <PhoneField form={form} onPlace={onPlace} />
  </>
);
