import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, View } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { useAddAddressMutation, useUpdateAddressMutation } from '@/features/account/userApi';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { AddressFields } from './AddressFields';
import { toAddressValues, trimTexts, type AddressValues } from './AddressValues';
import { CompanyNameField } from './CompanyNameField';
import { DefaultSwitch } from './form/DefaultSwitch';
import { FadingIn } from './form/FadingIn';
import { FormHeading } from './FormHeading';
import { GstField } from './GstField';
import { NoGstSwitch } from './NoGstSwitch';
import { PhoneField } from './PhoneField';
import { useAddressCheck } from './useAddressCheck';
import { useFieldPositions } from './useFieldPositions';

interface Props {
  /** The address to be changed. Without one a new address is added. */
  billing?: CustomerAddress;
  /** The company has a GST number. Then each of its addresses must have one. */
  registeredGst?: boolean;
  /** The customer has no billing address yet: the form asks for the company's name, too. */
  firstAddress?: boolean;
  hideMarkDefault?: boolean;
  /** The scroll view around the form. On submit it scrolls to the first field with an error. */
  scrollViewRef?: RefObject<{ scrollTo: (to: { y: number }) => void } | null>;
  /** Called when the address is saved. */
  processSuccess?: () => void;
}

export function BillingFormView({
  billing,
  registeredGst = false,
  firstAddress = false,
  hideMarkDefault = false,
  scrollViewRef,
  processSuccess,
}: Props) {
  const form = useForm<AddressValues>({
    mode: 'onChange',
    defaultValues: toAddressValues(billing),
    shouldFocusError: false,
  });
  const addressCheck = useAddressCheck(form, { isEditing: billing !== undefined });
  const [hasNoGst, setHasNoGst] = useState(false);
  const [addAddress, { isLoading: isAdding }] = useAddAddressMutation();
  const [updateAddress, { isLoading: isUpdating }] = useUpdateAddressMutation();
  const fields = useFieldPositions();
  const top = useRef(0);

  // Show at once which fields of a saved address are missing or invalid.
  const checkSaved = useEffectEvent(() => {
    if (billing) void form.trigger();
  });
  useEffect(() => checkSaved(), []);

  const canBeDefault = !hideMarkDefault && !billing?.is_default;
  const save = async (values: AddressValues) => {
    const { state, city, address: street, pin, phone, title, gst } = values;
    const address = {
      type: 'billing' as const,
      ...{ state, city, address: street, pin, phone, title, gst },
      is_default: canBeDefault ? values.is_default : undefined,
      company_name: firstAddress ? values.company_name : undefined,
    };
    const { error } = billing
      ? await updateAddress({ ...address, id: billing.id })
      : await addAddress({ address });
    if (!error) processSuccess?.();
  };
  const submit = async () => {
    Keyboard.dismiss();
    trimTexts(form, ['company_name', 'city', 'title', 'address']);
    await addressCheck.retry();
    await form.handleSubmit(save, (errors) =>
      scrollViewRef?.current?.scrollTo({ y: top.current + fields.findFirst(errors) }),
    )();
  };

  const isSaving = isAdding || isUpdating;
  const hasGstField = registeredGst || firstAddress;
  const gstField = hasGstField && (
    <GstField
      control={form.control}
      name="gst"
      rules={{ ...addressCheck.gstRules, required: !hasNoGst }}
      editable={firstAddress ? !hasNoGst : !billing?.gst}
      loading={addressCheck.isChecking}
      afterChangeText={() => void addressCheck.checkGst()}
      onLayout={({ nativeEvent }) => fields.place('gst', nativeEvent.layout.y)}
    />
  );
  return (
    <View
      // Block the fields while saving: the request wouldn't contain later changes.
      pointerEvents={isSaving ? 'none' : 'auto'}
      // Otherwise React Native would move all fields into another native view when `pointerEvents` changes.
      collapsable={false}
      onLayout={({ nativeEvent }) => (top.current = nativeEvent.layout.y)}
    >
      <FadingIn>
        {firstAddress ? (
          <>
            <CompanyNameField
              control={form.control}
              name="company_name"
              onLayout={({ nativeEvent }) => fields.place('company_name', nativeEvent.layout.y)}
            />
            <PhoneField form={form} onPlace={fields.place} />
            {gstField}
            <NoGstSwitch
              value={hasNoGst}
              onChange={(isWithout) => {
                setHasNoGst(isWithout);
                addressCheck.clearGst();
              }}
            />
          </>
        ) : (
          <>
            {canBeDefault && <DefaultSwitch form={form} isDefault={billing?.is_default} />}
            {gstField && <FormHeading>GST number</FormHeading>}
            {gstField}
            <FormHeading>Contact</FormHeading>
            <PhoneField form={form} onPlace={fields.place} />
            <FormHeading>Address</FormHeading>
          </>
        )}
        <AddressFields form={form} pinCheck={addressCheck} onPlace={fields.place} />
        <ButtonSolid
          fullWidth
          title="SAVE"
          loading={isSaving}
          disabled={addressCheck.isChecking}
          onPress={() => void submit()}
        />
      </FadingIn>
    </View>
  );
}
