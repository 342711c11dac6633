/*
 * Shows the shipping part of the delivery step: the saved addresses, messages about the choice,
 * and the form for a new address while it is open. All state comes in through `shipping`, the same
 * object that PROCEED submits, so these components mostly pass values and callbacks on. The
 * new-address form also takes in a location from the map and a PIN entered as a guest.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { GeoPoint } from '@/api/records/customer';
import { Messages } from '@/config/Messages';
import { AddressFields } from '@/features/addresses/AddressFields';
import { AddressHeading } from '@/features/addresses/AddressHeading';
import { ContactFields } from '@/features/addresses/ContactFields';
import { FormHeading } from '@/features/addresses/FormHeading';
import { openLocationPicker } from '@/features/addresses/openLocationPicker';
import { PlaceInputView } from '@/features/addresses/PlaceInputView';
import { useMapAddress } from '@/features/addresses/useMapAddress';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';
import { AddressList } from './AddressList';
import { ScrollTarget } from './ScrollTarget';
import type { useShippingAddress } from './useShippingAddress';
import type { ScrollRef } from './validateForm';

interface Props {
  /**
   * Derived from the hook, so a change to what it returns is type-checked here as well.
   */
  shipping: ReturnType<typeof useShippingAddress>;
  page: ScrollRef;
}

/**
 * The customer's shipping addresses, and the form for a new one. Don't wrap them in a View: the page
 * scrolls to a field by its `onLayout` position, which is relative to the parent.
 */
export function ShippingAddressForm({ shipping, page }: Props) {
  // `isAdding` also hides the ADD ADDRESS link while the form is open. A `refusal` mounts a
  // `ScrollTarget`, which brings the message into view once as it appears.
  const { addresses, chosen, isAdding, refusal } = shipping;
  return (
    <>
      <PageTitle
        startText="Shipping"
        endText="Address"
        rightText={isAdding ? undefined : 'ADD ADDRESS'}
        style={styles.title}
        onPressRightText={shipping.add}
      />
      {shipping.isLocating && <LoadingSpinner size="small" style={styles.title} />}
      {shipping.isChoiceMissing && (
        <AlertMessage type="error" icon="info" message="Please choose your shipping address" />
      )}
      <AddressList items={addresses} type="shipping" chosen={chosen} onChange={shipping.choose} />
      {refusal && (
        <ScrollTarget page={page}>
          <AlertMessage type="error" message={refusal} />
        </ScrollTarget>
      )}
      {isAdding && <NewShippingAddress shipping={shipping} page={page} />}
    </>
  );
}

/** The characters that the form accepts from a map address. */
const MAP_CHARACTERS = /[a-zA-Z0-9\s\-,./]/;

function NewShippingAddress({ shipping, page }: Props) {
  const dispatch = useAppDispatch();
  const { geolocationCoordinates } = useAppSelector(selectUserState);
  // What is left in `newAddress` after this are the remaining members of the hook's result, of
  // which `typed` and `query` are used below.
  const { form, fields, pinCheck, place, guestPlace, ...newAddress } = shipping.newAddress;
  useMapAddress(form, {
    // A PIN filled in from the map isn't typed by the customer, so its check is started from here
    // and marked as coming from the map.
    checkPin: () => pinCheck.check({ isFromMap: true }),
    admitted: MAP_CHARACTERS,
  });

  // Validation normally follows input, but a guest's PIN is there from the start. Triggering the
  // field once on mount shows at once that checkout is blocked for it.
  const refuseGuestPin = useEffectEvent(() => {
    if (place?.checkoutBlocked) void form.trigger('pin');
  });
  useEffect(() => refuseGuestPin(), []);

  // Takes the coordinates first and returns the press handler, so the heading gets a handler only
  // when there is a location to edit.
  const editLocation = (geoLocation: GeoPoint) => () =>
    dispatch(openLocationPicker({ newAddress: true, initialAddress: { geoLocation } }));
  // With saved addresses above it, the form opens further down, so the page scrolls to it. The
  // note about the guest's PIN also needs them, and compares `place` with `guestPlace` by
  // reference: it disappears once another PIN supplies a different object.
  const hasOthers = shipping.addresses.length > 0;
  return (
    <>
      {hasOthers && <ScrollTarget page={page} />}
      <FormHeading>Contact Details</FormHeading>
      <ContactFields form={form} onPlace={fields.place} />
      <PlaceInputView
        newAddress
        initialAddress={newAddress.typed}
        expressAvailable={place?.expressAvailable}
        addressQuery={newAddress.query}
      />
      <AddressHeading
        onEditLocation={geolocationCoordinates ? editLocation(geolocationCoordinates) : undefined}
      />
      <AddressFields form={form} pinCheck={pinCheck} pinInfo={guestPlace} onPlace={fields.place}>
        {hasOthers && place && place === guestPlace && (
          <Text style={styles.note}>
            The selected PIN is not present in any of your shipping addresses. Please fill the Name,
            Mobile, Address fields above in order to proceed
          </Text>
        )}
      </AddressFields>
      {place?.onlyIndiaPost && (
        <AlertMessage type="warning" message={Messages.validation.pin.indianPost} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 15 },
  note: { marginBottom: 10, fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
