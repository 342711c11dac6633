import { useState } from 'react';
import { Keyboard } from 'react-native';
import { toErrorBody } from '@/api/BaseQueryError';
import type { AddressCheckResult } from '@/api/records/customer';
import { Messages } from '@/config/Messages';
import { useCheckAddressMutation } from '@/features/account/userApi';
import { useLatestRequest } from '@/ui/useLatestRequest';
import type { AddressForm } from './AddressValues';
import { createServerErrors } from './form/createServerErrors';
import { getGstError } from './getGstError';

type CheckedField = 'pin' | 'gst';

interface Options {
  /** A saved address is edited: the check may change its city, but not its state. */
  isEditing?: boolean;
  /** The field that shows an error if PIN and GST number don't match. By default the one changed last. */
  mismatchField?: CheckedField;
}

function getPinCheckError(result: AddressCheckResult, isMismatchTold: boolean): string | undefined {
  if (result.pin_exist === false) return 'Wrong PIN';
  if (isMismatchTold && result.gst_belong_state === false) {
    return 'The PIN should be valid and match the state from your address and GST number';
  }
  if (result.pin_belong_state === false) return 'State in PIN and in Address is not the same';
  return undefined;
}

/**
 * Checks the PIN and the GST number of a billing address together, and writes its city and state into
 * the form. Call `check` after every change of the PIN, `checkGst` after every change of the GST number,
 * and `retry` before the address is saved.
 */
export function useAddressCheck(
  { getValues, setValue, getFieldState, clearErrors, trigger }: AddressForm,
  { isEditing = false, mismatchField }: Options = {},
) {
  const [checkAddress, { isLoading }] = useCheckAddressMutation();
  const [serverErrors] = useState(createServerErrors<CheckedField>);
  const startRequest = useLatestRequest();

  /** Whether the field is filled in and has no error other than one from the server. */
  const isComplete = (field: CheckedField) => {
    const { error } = getFieldState(field);
    return getValues(field) !== '' && (!error || error.type === 'api');
  };
  const fillPlace = ({ city, state, pin_exist, pin_belong_state }: AddressCheckResult) => {
    if (isEditing && getValues('state')) {
      if (pin_belong_state !== false && city) setValue('city', city);
    } else if (pin_exist !== false) {
      if (city) setValue('city', city);
      if (state) setValue('state', state);
    }
  };

  const check = async (changed: CheckedField) => {
    serverErrors.set(changed);
    await trigger(changed);
    if (!isComplete('pin') || !isComplete(changed)) return;
    Keyboard.dismiss();
    if (changed === 'pin' && !isEditing) {
      setValue('city', '');
      setValue('state', '');
    }
    const { pin, state } = getValues();
    const gst = isComplete('gst') ? getValues('gst') : undefined;
    const isLatest = startRequest();
    const { data, error } = await checkAddress({
      pin: Number(pin),
      state: state || undefined,
      gst,
    });
    if (!isLatest() || getValues('pin') !== pin) return;

    if (data) {
      // Ignore what the response says about the GST number if that has changed since the request.
      const hasSameGst = gst !== undefined && getValues('gst') === gst;
      const isMismatchOfPin = (mismatchField ?? changed) === 'pin';
      const pinError = getPinCheckError(data, hasSameGst && isMismatchOfPin);
      const gstError =
        hasSameGst && getGstError(isMismatchOfPin ? { ...data, gst_belong_state: true } : data);
      serverErrors.set('pin', pinError ? { value: pin, message: pinError } : undefined);
      serverErrors.set('gst', gstError ? { value: gst, message: gstError } : undefined);
      fillPlace(data);
    } else {
      const message = toErrorBody(error).detail || Messages.requestError;
      serverErrors.set(changed, { value: getValues(changed), message, isUnchecked: true });
    }
    await trigger('pin');
    if (getValues('gst')) await trigger('gst');
  };

  return {
    isChecking: isLoading,
    rules: serverErrors.rulesOf('pin'),
    gstRules: serverErrors.rulesOf('gst'),
    check: () => check('pin'),
    checkGst: () => check('gst'),
    /** Clears the GST number, and checks a refused PIN again: it may only not have matched that number. */
    clearGst() {
      setValue('gst', '');
      clearErrors('gst');
      if (getFieldState('pin').error?.type === 'api') void check('pin');
    },
    /**
     * Repeats checks whose request failed. Also checks the PIN if the state is missing: the response with
     * the state may have been ignored because of a newer check.
     */
    async retry() {
      for (const field of ['pin', 'gst'] as const) {
        const isPlaceMissing = field === 'pin' && !getValues('state');
        if (isPlaceMissing || serverErrors.isUnchecked(field, getValues(field))) await check(field);
      }
    },
  };
}
