import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import type { CustomerAddress, PinInfo } from '@/api/records/customer';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { clearLocation } from '@/store/clearLocation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { PIN_LENGTH } from '../InputPin';
import { openLocationPicker, selectHasPlaces } from '../openLocationPicker';

interface Options {
  /** The address that is being changed. */
  shipping: CustomerAddress | undefined;
  /** The PIN in the form. */
  pin: string;
  /** The result of the last PIN check: null if it failed, undefined if there was none yet. */
  pinInfo: PinInfo | null | undefined;
  /** The address in the form as a search text for the map. */
  addressQuery: string;
}

/** The saved address, without its map location and delivery details if the form has another PIN. */
const atPin = (shipping: CustomerAddress | undefined, pin: string) =>
  shipping && pin.length === PIN_LENGTH && pin !== String(shipping.pin)
    ? { ...shipping, geoLocation: undefined, delivery_params: undefined }
    : shipping;

/** The map location of a shipping address. Companies and express delivery need one. */
export function useDeliveryPlace({ shipping, pin, pinInfo, addressQuery }: Options) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { profile, geolocationCoordinates } = useAppSelector(selectUserState);
  const hasPlaces = useAppSelector(selectHasPlaces);
  const hasMap = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_GEO_LOCATION);

  const isCompany = profile?.b2b === true;
  const hasExpress = pinInfo?.expressAvailable === true;
  const address = atPin(shipping, pin);
  const hadExpress = address?.delivery_params?.expressAvailable === true;
  const saved = address?.geoLocation;
  const hadPlace = Boolean(shipping?.geoLocation);

  // Clear the location that an earlier form may have left in the store, before this form reads it.
  useLayoutEffect(() => {
    dispatch(clearLocation());
    return () => void dispatch(clearLocation());
  }, [dispatch]);

  const ask = () => {
    // A request may have run before this: don't open the map if the customer has left the form since.
    if (!navigation.isFocused()) return;
    dispatch(
      openLocationPicker({
        address: addressQuery,
        needConfirm: true,
        newAddress: !shipping,
        initialAddress: address,
      }),
    );
  };
  const completeOldAddress = useEffectEvent(() => {
    if (shipping && !hadPlace && hasPlaces && (isCompany || hasExpress)) ask();
  });
  useEffect(() => {
    if (hasMap) completeOldAddress();
  }, [hasMap]);

  const hasPlace = Boolean(geolocationCoordinates || saved);
  return {
    /** The saved address, as far as it holds for the PIN in the form. */
    address,
    ask,
    /** Opens the map to change the location. Undefined if there is none to change. */
    edit:
      hasPlace && (isCompany || hadExpress || hadPlace || hasExpress)
        ? () => dispatch(openLocationPicker({ initialAddress: address }))
        : undefined,
    /**
     * Returns the location to save with the address, and whether the customer has to choose one first.
     * `checkedPin` is undefined if the PIN is still the saved one, which nobody has checked.
     */
    decide(checkedPin: PinInfo | null | undefined) {
      const isForExpress = checkedPin === undefined ? hadExpress : checkedPin?.expressAvailable;
      const isRequired = isCompany || isForExpress === true;
      // If the address had a location, it needs a new one at a new PIN: the shop would keep the old one.
      const isWanted = isRequired || hadPlace;
      const known = geolocationCoordinates ?? (isRequired ? saved : undefined);
      return {
        isMissing: isWanted && !hasPlace && hasPlaces,
        geoLocation: isWanted ? known : undefined,
      };
    },
  };
}
