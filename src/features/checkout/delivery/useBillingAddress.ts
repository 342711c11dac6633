/*
 * Keeps the choice between the customer's saved addresses and a new one for the bill, together
 * with the form for the new one. A chosen address bypasses the form on submit; otherwise the form
 * is trimmed, checked and validated, in that order. Success yields a function, not an address: a
 * new address is saved only when the caller runs it.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import type { CustomerAddress } from '@/api/records/customer';
import { toAddressValues, trimTexts, type AddressValues } from '@/features/addresses/AddressValues';
import { useAddressCheck } from '@/features/addresses/useAddressCheck';
import { useFieldPositions } from '@/features/addresses/useFieldPositions';
import type { AddressBook } from './useAddressBook';
import { useAddressChoice, type AddressGetter } from './useAddressChoice';
import { validateForm, type ScrollRef } from './validateForm';

interface Options {
  book: AddressBook;
  /** The address chosen on an earlier visit to this step. */
  earlier?: CustomerAddress;
  page: ScrollRef;
}

/** Whom the bill is made out to: one of the customer's addresses, or a new one. */
export function useBillingAddress({ book, earlier, page }: Options) {
  const { addresses } = book;
  const choice = useAddressChoice(book, () => {
    // An earlier address that is no longer in the book gives way to the first one. With an empty
    // book `first` is undefined, so the customer starts by adding.
    const first = addresses.find(({ id }) => id === earlier?.id) ?? addresses[0];
    return { id: first?.id, isAdding: !first };
  });
  const { chosen } = choice;

  const fields = useFieldPositions();
  const form = useForm<AddressValues>({
    mode: 'onChange',
    defaultValues: toAddressValues(),
    shouldFocusError: false,
  });
  const addressCheck = useAddressCheck(form, { mismatchField: 'gst' });
  const [hasNoGst, setHasNoGst] = useState(false);

  return {
    addresses,
    chosen,
    form,
    fields,
    addressCheck,
    hasNoGst,
    refusal: choice.refusal,
    choose: choice.choose,
    add() {
      form.reset(toAddressValues());
      choice.add();
    },
    goWithoutGst(isWithout: boolean) {
      setHasNoGst(isWithout);
      addressCheck.clearGst();
    },
    /** Validates the form. Returns an `AddressGetter`, or undefined if there are errors. */
    async submit(): Promise<AddressGetter | undefined> {
      if (chosen) return () => Promise.resolve(chosen);
      // Trimming comes first, so that validation judges the same texts that are saved later.
      trimTexts(form, ['company_name', 'city', 'title', 'address']);
      await addressCheck.retry();
      const values = await validateForm(form, page, fields);
      // Errors leave `values` undefined, which is passed on in place of a getter.
      return values && (() => choice.save({ ...values, type: 'billing' }));
    },
  };
}
