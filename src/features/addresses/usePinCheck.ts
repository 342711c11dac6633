import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useLazyCheckPinQuery } from '@/api/coreApi';
import type { PinInfo } from '@/api/records/customer';
import { clearLocation } from '@/store/clearLocation';
import { useAppDispatch } from '@/store/hooks';
import type { AddressForm } from './AddressValues';
import { createServerErrors } from './form/createServerErrors';
import { getPinError } from './getPinError';
import { PIN_LENGTH } from './InputPin';

/** The first three digits of a PIN stand for its district. */
const getDistrict = (pin: string) => pin.slice(0, 3);

/**
 * Checks the PIN of a shipping address, and writes its city and state into the form. Pass the result to
 * `AddressFields`, which calls `check` after every change; call `retry` before the address is saved.
 */
export function usePinCheck({ getValues, setValue, trigger }: AddressForm) {
  const dispatch = useAppDispatch();
  const [checkPin, { isFetching }] = useLazyCheckPinQuery();
  const [pinInfo, setPinInfo] = useState<PinInfo | null>();
  const [refusals] = useState(createServerErrors<'pin'>);
  /** The last complete PIN. */
  const lastPin = useRef(getValues('pin'));

  const check = async ({ isFromMap = false } = {}): Promise<PinInfo | null | undefined> => {
    const pin = getValues('pin');
    refusals.set('pin');
    if (pin.length < PIN_LENGTH) return undefined;
    const isElsewhere = getDistrict(pin) !== getDistrict(lastPin.current || pin);
    // Forget the location chosen on the map, which isn't at this PIN. Within a district keep the location:
    // the customer may only have corrected the PIN that the map has filled in.
    if (isElsewhere && !isFromMap) dispatch(clearLocation());
    lastPin.current = pin;
    if (!(await trigger('pin'))) return undefined;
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
