import type { CustomerAddress } from '@/api/records/customer';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useUpdateAddressCheckoutMutation } from '@/features/account/userApi';
import { getAddressQuery } from '@/features/addresses/addressTexts';
import { selectHasPlaces } from '@/features/addresses/openLocationPicker';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { clearLocation } from '@/store/clearLocation';
import { selectGuestPinInfo } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { useMapOpener } from './useMapOpener';

/**
 * The map location of a saved address. Companies and express delivery need one. If it is missing, the map
 * opens, and the location that the customer confirms there is saved with the address.
 */
export function useAddressPlace() {
  const dispatch = useAppDispatch();
  const { profile, geolocationCoordinates, geolocationConfirmed } = useAppSelector(selectUserState);
  const guestPlace = useAppSelector(selectGuestPinInfo);
  const hasPlaces = useAppSelector(selectHasPlaces);
  const hasMap = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_GEO_LOCATION);
  const openMap = useMapOpener();
  const [updateAddress, { isLoading }] = useUpdateAddressCheckoutMutation();

  const confirmed = geolocationConfirmed ? geolocationCoordinates : null;
  const needsPlace = ({ geoLocation, delivery_params }: CustomerAddress) =>
    !geoLocation && Boolean(profile?.b2b || delivery_params?.expressAvailable);

  /** Saves the confirmed location with the address, and returns both; undefined if nothing was saved. */
  const save = async (address: CustomerAddress) => {
    if (!confirmed || address.geoLocation || isLoading) return undefined;
    const located = { ...address, geoLocation: confirmed };
    if ((await updateAddress(located)).error) return undefined;
    dispatch(clearLocation());
    return located;
  };
  return {
    isSaving: isLoading,
    save,
    /** Whether the map opens as soon as the address is chosen, not only on PROCEED. */
    opensMapAtOnce: (address: CustomerAddress) => hasMap && hasPlaces && needsPlace(address),
    chooseOnMap(address: CustomerAddress) {
      const query = getAddressQuery(address);
      openMap({ needConfirm: true, newAddress: false, address: query });
    },
    /** Returns the address, with a location if it needs one. Undefined if the map was opened to choose it. */
    async complete(address: CustomerAddress): Promise<CustomerAddress | undefined> {
      const isForExpress = guestPlace?.expressAvailable && !address.geoLocation;
      if (!needsPlace(address) && !isForExpress) return address;
      if (confirmed) return save(address);
      openMap({ needConfirm: true, newAddress: false, initialAddress: address });
      return undefined;
    },
  };
}
