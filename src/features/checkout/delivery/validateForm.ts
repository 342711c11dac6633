import type { ComponentRef, RefObject } from 'react';
import type { AddressForm, AddressValues } from '@/features/addresses/AddressValues';
import type { useFieldPositions } from '@/features/addresses/useFieldPositions';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';

/** A ref to the scroll view of the delivery step. */
export type ScrollRef = RefObject<ComponentRef<typeof KeyboardAwareScrollView> | null>;

/** Returns the form's values. If there are errors, scrolls to the first and returns undefined. */
export const validateForm = (
  form: AddressForm,
  page: ScrollRef,
  { findFirst }: ReturnType<typeof useFieldPositions>,
) =>
  new Promise<AddressValues | undefined>((resolve) => {
    void form.handleSubmit(resolve, (errors) => {
      page.current?.scrollTo({ y: findFirst(errors) });
      resolve(undefined);
    })();
  });
