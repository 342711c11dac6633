/*
 * Lets a company give its GST number for a saved billing address, or shows the billing form if it
 * wants a new address. The server judges number and address together, and the pair it accepts is
 * remembered. Saving goes ahead only while the form still holds that pair. Refusals from the
 * server are kept beside the form and come back into it as a validation rule, which is why the
 * code triggers the field again after each answer.
 */
import { useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';
import { toErrorBody } from '@/api/BaseQueryError';
import type { CustomerAddress } from '@/api/records/customer';
import { Messages } from '@/config/Messages';
import { useCheckAddressMutation, useUpdateAddressMutation } from '@/features/account/userApi';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { ScrollView, type ScrollViewRef } from '@/ui/ScrollView';
import { Select } from '@/ui/Select';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { getAddressLine } from '../addressTexts';
import { BillingFormView } from '../BillingFormView';
import { createServerErrors } from '../form/createServerErrors';
import { FormHeading } from '../FormHeading';
import { getGstError } from '../getGstError';
import { GstField } from '../GstField';

/**
 * The address parts are optional because the entry for a new address has only an id and a name.
 */
interface Entry extends Partial<CustomerAddress> {
  id: CustomerAddress['id'];
  name: string;
}

/**
 * The id 'new' tells this entry from the saved addresses, both in check and when choosing which
 * form to show.
 */
const NEW_ADDRESS: Entry = { id: 'new', name: 'Create new billing address' };

interface Props {
  /** The saved billing addresses, one of which gets the number. */
  addresses: CustomerAddress[];
  /**
   * Runs after a successful save, here or in the form for a new address.
   */
  onSave: () => void;
}

/** Saves a GST number with one of the company's addresses, or with a new one. */
export function AddGstForm({ addresses, onSave }: Props) {
  // The first entry is chosen at the start. Without saved addresses that is NEW_ADDRESS, so the
  // billing form shows at once.
  const entries = [
    ...addresses.map((address) => ({ ...address, name: getAddressLine(address) })),
    NEW_ADDRESS,
  ];
  const { control, getValues, getFieldState, trigger } = useForm<{ address: Entry; gst: string }>({
    mode: 'all',
    defaultValues: { address: entries[0], gst: '' },
  });
  const chosen = useWatch({ control, name: 'address' });
  // useState gets the function itself, so the refusals are created once and kept between renders.
  const [refusals] = useState(createServerErrors<'gst'>);
  const [checkAddress, { isLoading: isChecking }] = useCheckAddressMutation();
  const [updateAddress, { isLoading: isSaving }] = useUpdateAddressMutation();
  const body = useRef<ScrollViewRef>(null);
  /** The address and the number that the server has accepted together. */
  const accepted = useRef('');
  // Reads the form at the moment of the call. Address 12 with the number X gives '12 X', and
  // changing either part gives another text.
  const getPair = () => `${getValues('address').id} ${getValues('gst')}`;

  const check = async () => {
    // Drops the old refusal first, or the trigger below could fail because of it and the same
    // number would never reach the server again.
    refusals.set('gst');
    const { address, gst } = getValues();
    // The form for a new address checks its own number.
    if (address.id === NEW_ADDRESS.id || !gst || !(await trigger('gst'))) return;
    Keyboard.dismiss();
    // Noted before the request, to be compared with the form's state after it.
    const pair = getPair();
    const { pin = '', state } = address;
    const { data, error } = await checkAddress({ pin, state, gst });
    // Ignore the response if the address or the number has changed since.
    if (getPair() !== pair) return;
    const message = data ? getGstError(data) : toErrorBody(error).detail || Messages.requestError;
    // isUnchecked marks a check that got no verdict, such as a failed request. save repeats such a
    // check, but not one the server has answered with a refusal.
    refusals.set('gst', message ? { value: gst, message, isUnchecked: !data } : undefined);
    if (!message) accepted.current = pair;
    // Runs the rules again, so that the field shows the new refusal or loses the old one.
    await trigger('gst');
  };
  const save = async () => {
    const { address, gst } = getValues();
    if (refusals.isUnchecked('gst', gst)) await check();
    // A number without an error isn't enough. If the server accepted it for address 12 and the
    // customer then chose address 15, the pairs differ and nothing is saved until the new pair is
    // accepted.
    if (!(await trigger('gst')) || getFieldState('gst').error || accepted.current !== getPair())
      return;
    Keyboard.dismiss();
    const { error } = await updateAddress({ id: address.id, gst, type: 'billing' });
    // After a failed update the form stays open with its input.
    if (!error) onSave();
  };

  // Choosing another address starts a new check even if the number is the same, because the
  // address's PIN and state are part of the request.
  return (
    <ScrollView
      ref={body}
      bounces={false}
      pointerEvents={isSaving ? 'none' : 'auto'}
      style={styles.body}
      contentContainerStyle={styles.content}
    >
      <AlertMessage
        type="warning"
        message="Please add a valid GST number to one of your saved billing addresses or create a new billing address"
      />
      <Select
        control={control}
        name="address"
        data={entries}
        rules={{ required: true }}
        onValueChange={() => void check()}
      />
      {chosen.id === NEW_ADDRESS.id ? (
        <BillingFormView
          registeredGst
          hideMarkDefault
          scrollViewRef={body}
          processSuccess={onSave}
        />
      ) : (
        <>
          <FormHeading>GST number</FormHeading>
          <GstField
            control={control}
            name="gst"
            rules={refusals.rulesOf('gst')}
            loading={isChecking}
            afterChangeText={() => void check()}
          />
          <ButtonSolid
            fullWidth
            title="Save"
            loading={isSaving}
            disabled={isChecking}
            onPress={() => void save()}
          />
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // It reaches over the sheet's side padding, so that shadows in it aren't cut.
  body: { flexGrow: 0, flexShrink: 1, marginHorizontal: -SHEET_PADDING },
  content: { paddingHorizontal: SHEET_PADDING },
});
