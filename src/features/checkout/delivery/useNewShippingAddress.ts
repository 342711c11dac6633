import { useForm, useWatch } from 'react-hook-form';
import type { PinInfo } from '@/api/records/customer';
import { getAddressQuery } from '@/features/addresses/addressTexts';
import { toAddressValues, trimTexts, type AddressValues } from '@/features/addresses/AddressValues';
import { selectHasPlaces } from '@/features/addresses/openLocationPicker';
import { useFieldPositions } from '@/features/addresses/useFieldPositions';
import { usePinCheck } from '@/features/addresses/usePinCheck';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { useMapOpener } from './useMapOpener';
import { validateForm, type ScrollRef } from './validateForm';

/** The form for a new shipping address. It may start with the PIN that the customer entered as a guest. */
export function useNewShippingAddress(guestPlace: PinInfo | null, page: ScrollRef) {
  const { profile, geolocationCoordinates } = useAppSelector(selectUserState);
  const hasPlaces = useAppSelector(selectHasPlaces);
  const openMap = useMapOpener();
  const fields = useFieldPositions();
  const form = useForm<AddressValues>({
    mode: 'onChange',
    defaultValues: toAddressValues(guestPlace ?? undefined),
    shouldFocusError: false,
  });
  const pinCheck = usePinCheck(form);
  const [address, city, state, pin] = useWatch({
    control: form.control,
    name: ['address', 'city', 'state', 'pin'],
  });
  const typed = { address, city, state, pin };
  const query = getAddressQuery(typed);
  /** What is known of the PIN in the form. */
  const place = [pinCheck.pinInfo, guestPlace].find((known) => String(known?.pin) === pin);

  return {
    form,
    fields,
    pinCheck,
    place,
    guestPlace,
    typed,
    /** `typed` as a search text for the map. */
    query,
    clear: () => form.reset(toAddressValues()),
    /**
     * Returns the address to save. Returns undefined if there are errors, or if the map was opened
     * because the address needs a location.
     */
    async submit() {
      trimTexts(form, ['first_name', 'last_name', 'address', 'city', 'title']);
      const checked = (await pinCheck.retry()) ?? place;
      const values = await validateForm(form, page, fields);
      if (!values) return undefined;
      const needsPlace = profile?.b2b || checked?.expressAvailable;
      if (needsPlace && !geolocationCoordinates && hasPlaces) {
        openMap({ address: query, needConfirm: true, newAddress: true });
        return undefined;
      }
      const geoLocation = geolocationCoordinates ?? undefined;
      return { ...values, type: 'shipping' as const, pin: Number(values.pin), geoLocation };
    },
  };
}
