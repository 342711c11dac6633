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
 * The place on the map of a saved address that the order goes to. Companies and express delivery need
 * one. Without it she is led to the map; what she confirms there is saved with the address.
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

  /** The address with the place that she has confirmed for it, when that is saved. */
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
    /** Whether she is led to the map as soon as she chooses the address, not only when she goes on. */
    isAskedAtOnce: (address: CustomerAddress) => hasMap && hasPlaces && needsPlace(address),
    ask(address: CustomerAddress) {
      const query = getAddressQuery(address);
      openMap({ needConfirm: true, newAddress: false, address: query });
    },
    /** The address with its place, if it needs one; nothing while she has to choose that. */
    async complete(address: CustomerAddress): Promise<CustomerAddress | undefined> {
      const isForExpress = guestPlace?.expressAvailable && !address.geoLocation;
      if (!needsPlace(address) && !isForExpress) return address;
      if (confirmed) return save(address);
      openMap({ needConfirm: true, newAddress: false, initialAddress: address });
      return undefined;
    },
  };
}
