import type { UseFormReturn } from 'react-hook-form';
import type { CustomerAddress } from '@/api/records/customer';

/** The values of an address form. City and state have no fields: the check of the PIN sets them. */
export interface AddressValues {
  first_name: string;
  last_name: string;
  company_name: string;
  phone: string;
  gst: string;
  address: string;
  pin: string;
  city: string;
  state: string;
  title: string;
  is_default: boolean;
}

export type AddressForm = UseFormReturn<AddressValues>;

/** The default values of a form: those of the address to edit, or empty ones. */
export const toAddressValues = (address?: Partial<CustomerAddress>): AddressValues => ({
  first_name: address?.first_name ?? '',
  last_name: address?.last_name ?? '',
  company_name: address?.company_name ?? '',
  phone: address?.phone ?? '',
  gst: address?.gst ?? '',
  address: address?.address ?? '',
  pin: String(address?.pin ?? ''),
  city: address?.city ?? '',
  state: address?.state ?? '',
  title: address?.title ?? '',
  is_default: address?.is_default ?? false,
});

type TextName = Exclude<keyof AddressValues, 'is_default'>;

/** Trims the given fields and validates them again. */
export function trimTexts({ getValues, setValue }: AddressForm, names: readonly TextName[]): void {
  for (const name of names) {
    const text = getValues(name);
    if (text) setValue(name, text.trim(), { shouldValidate: true });
  }
}
