import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useLazyCheckPinQuery } from '@/api/coreApi';
import type { PinInfo } from '@/api/records/customer';
import type { AddressForm } from './AddressValues';
import { createServerErrors } from './form/createServerErrors';
import { getPinError } from './getPinError';
import { PIN_LENGTH } from './InputPin';

/**
 * Checks the PIN of a shipping address, and writes its city and state into the form. Pass the result to
 * `AddressFields`, which calls `check` after every change; call `retry` before the address is saved.
 */
export function usePinCheck({ getValues, setValue, trigger }: AddressForm) {
  const [checkPin, { isFetching }] = useLazyCheckPinQuery();
  const [pinInfo, setPinInfo] = useState<PinInfo | null>();
  const [refusals] = useState(createServerErrors<'pin'>);

  const check = async (): Promise<PinInfo | null | undefined> => {
    const pin = getValues('pin');
    refusals.set('pin');
    if (pin.length < PIN_LENGTH || !(await trigger('pin'))) return undefined;
    Keyboard.dismiss();
    const { data, error } = await checkPin(pin);
    // Ignore the response if the PIN has changed since.
    if (getValues('pin') !== pin) return undefined;

    const place = error || !data ? null : data;
    if (!place) {
      const { type, message } = getPinError(error);
      refusals.set('pin', { value: pin, message, isUnchecked: type === 'manual' });
    } else if (place.checkoutBlocked) {
      refusals.set('pin', { value: pin, message: place.checkoutBlockedMessage });
    }
    setPinInfo(place);
    setValue('city', place?.city ?? '');
    setValue('state', place?.state ?? '');
    await trigger('pin');
    return place;
  };

  return {
    /** The result of the last check: null if it failed, undefined if there was none yet. */
    pinInfo,
    isChecking: isFetching,
    rules: refusals.rulesOf('pin'),
    check,
    /** Checks the PIN again if the request for the last check failed. Resolves to the latest `pinInfo`. */
    retry: async () => (refusals.isUnchecked('pin', getValues('pin')) ? check() : pinInfo),
  };
}
