import { useRef } from 'react';
import { setGeolocationResult } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { useOnFocus } from '@/ui/useOnFocus';
import { ADDRESS } from '@/ui/ValidationPatterns';
import type { AddressForm } from './AddressValues';
import { readMapAddress } from './map/readMapAddress';

interface Options {
  /** Called when the form has got a PIN from the map. */
  checkPin: () => Promise<unknown>;
  /** Matches what the address may hold; other characters are left out. */
  admitted?: RegExp;
}

/**
 * Fills a form with the address that was confirmed on the map, when the form's screen is focused again.
 * City and state come from the check of the PIN.
 */
export function useMapAddress(
  { getFieldState, getValues, setValue }: AddressForm,
  { checkPin, admitted = ADDRESS }: Options,
): void {
  const dispatch = useAppDispatch();
  const { geolocationResult, geolocationConfirmed } = useAppSelector(selectUserState);
  /** The last PIN that came from the map. */
  const pinOnMap = useRef<string>(undefined);
  useOnFocus(() => {
    if (!geolocationResult || !geolocationConfirmed) return;
    // Use the address only once: the next focus would overwrite the customer's changes to it.
    dispatch(setGeolocationResult({ geolocationResult: null }));
    const { address, pin } = readMapAddress(geolocationResult, admitted);
    if (address) setValue('address', address, { shouldValidate: true });
    // Google may have the wrong PIN for a location. If the customer has corrected it, keep the correction.
    const isCorrected = getValues('pin') !== '' && !getFieldState('pin').error;
    if (!pin || (pin === pinOnMap.current && isCorrected)) return;
    pinOnMap.current = pin;
    setValue('pin', pin, { shouldValidate: true });
    void checkPin();
  });
}
