/*
 * Holds the shipping address form together: one form object is shared by the groups of fields, the
 * PIN check, the place from the map and the save. The watched address, city, state and PIN become
 * the search text for the map, and the result of the PIN check helps to decide on the delivery
 * place. SAVE trims the texts, repeats the PIN check if needed, validates, and then either asks
 * for a place or saves and leaves.
 */
import { useEffect, useRef, type ComponentRef } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { FormScrollView } from '@/ui/FormScrollView';
import { useNotificationTransition } from '@/ui/useNotificationTransition';
import { AddressFields } from './AddressFields';
import { AddressHeading } from './AddressHeading';
import { getAddressQuery } from './addressTexts';
import { toAddressValues, trimTexts, type AddressValues } from './AddressValues';
import { ContactFields } from './ContactFields';
import { DefaultSwitch } from './form/DefaultSwitch';
import { FadingIn } from './form/FadingIn';
import { useDeliveryPlace } from './form/useDeliveryPlace';
import { useSaveShipping } from './form/useSaveShipping';
import { FormHeading } from './FormHeading';
import { PlaceInputView } from './PlaceInputView';
import { useFieldPositions } from './useFieldPositions';
import { useMapAddress } from './useMapAddress';
import { usePinCheck } from './usePinCheck';

/** The screen to add or edit a shipping address. */
export function ShippingAddressEdit({ route, navigation }: ScreenProps<'ShippingAddressEdit'>) {
  const shipping = route.params?.shipping;
  const { updateProfileIsFetching } = useAppSelector(selectUserState);
  const { isSaving, canBeDefault, save } = useSaveShipping(shipping);

  // Validates on every change and blur. The library's own focus on the first faulty field is off,
  // because submit scrolls to it instead. The default values count only for the first render, so
  // later renders don't overwrite what was typed.
  const form = useForm<AddressValues>({
    mode: 'all',
    defaultValues: toAddressValues(shipping),
    shouldFocusError: false,
  });
  const [address, city, state, pin] = useWatch({
    control: form.control,
    name: ['address', 'city', 'state', 'pin'],
  });
  // For '14 Marine Drive', 'Kochi', 'Kerala' and '682031' this gives '14 Marine Drive Kochi Kerala
  // 682031'. A form with these four fields empty gives an empty text.
  const addressQuery = getAddressQuery({ address, city, state, pin });
  const pinCheck = usePinCheck(form);
  const { pinInfo } = pinCheck;
  const place = useDeliveryPlace({ shipping, pin, pinInfo, addressQuery });
  // A place from the map can bring another PIN, which has to pass the same check as a typed one.
  useMapAddress(form, { checkPin: () => pinCheck.check({ isFromMap: true }) });

  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const fields = useFieldPositions();

  const isEditing = shipping !== undefined;
  // The title travels in the route's params. setParams merges them, so the address in `shipping`
  // is kept.
  useEffect(() => {
    const startText = isEditing ? 'Edit' : 'Add new';
    navigation.setParams({ startText, endText: 'Shipping Address' });
  }, [navigation, isEditing]);

  const leave = navigation.goBack;
  useNotificationTransition(leave);

  const submit = async () => {
    Keyboard.dismiss();
    // Has to come before the validation, so that the rules and the request both see the trimmed
    // texts.
    trimTexts(form, ['first_name', 'last_name', 'address', 'city', 'title']);
    // The result is taken from retry itself: this function still holds the pinInfo of the render
    // in which SAVE was pressed, which a new check doesn't change.
    const checkedPin = await pinCheck.retry();
    // A refused PIN ends the attempt before a place is asked for or anything is sent.
    if (form.getFieldState('pin').error) return;
    await form.handleSubmit(
      async (values) => {
        const { isMissing, geoLocation } = place.decide(checkedPin);
        // A missing place opens the question for it and saves nothing, so the customer presses
        // SAVE again afterwards. If saving fails, the form stays open with its input.
        if (isMissing) place.ask();
        else if (await save(values, geoLocation)) leave();
      },
      (errors) => page.current?.scrollTo({ y: fields.findFirst(errors) }),
    )();
  };

  return (
    // Block the fields while saving: the request wouldn't contain later changes.
    <FormScrollView ref={page} pointerEvents={isSaving ? 'none' : 'auto'}>
      <FadingIn>
        {canBeDefault && <DefaultSwitch form={form} isDefault={shipping?.is_default} />}
        <FormHeading>Contact Details</FormHeading>
        <ContactFields form={form} onPlace={fields.place} />
        <PlaceInputView
          initialAddress={place.address}
          newAddress={!shipping}
          expressAvailable={pinInfo?.expressAvailable}
          addressQuery={addressQuery}
        />
        <AddressHeading onEditLocation={place.edit} />
        <AddressFields form={form} pinCheck={pinCheck} onPlace={fields.place} />
        <ButtonSolid
          fullWidth
          title="SAVE"
          loading={isSaving || updateProfileIsFetching || pinCheck.isChecking}
          onPress={() => void submit()}
        />
      </FadingIn>
    </FormScrollView>
  );
}
