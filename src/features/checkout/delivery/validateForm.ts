import type { ComponentRef, RefObject } from 'react';
import type { AddressForm, AddressValues } from '@/features/addresses/AddressValues';
import type { useFieldPositions } from '@/features/addresses/useFieldPositions';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';

/** What scrolls the step's addresses and forms. */
export type ScrollRef = RefObject<ComponentRef<typeof KeyboardAwareScrollView> | null>;

/** What a form holds. When something is wrong with that, the page shows it instead. */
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
