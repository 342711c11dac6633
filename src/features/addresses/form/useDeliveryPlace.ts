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
  /** What the last check of a PIN told, if there was one. */
  pinInfo: PinInfo | null | undefined;
  /** What the form holds now, as the map is asked for it. */
  addressQuery: string;
}

/** What still holds of an address at a PIN: in another town neither its place nor its delivery does. */
const atPin = (shipping: CustomerAddress | undefined, pin: string) =>
  shipping && pin.length === PIN_LENGTH && pin !== String(shipping.pin)
    ? { ...shipping, geoLocation: undefined, delivery_params: undefined }
    : shipping;

/** The place on the map that belongs to a shipping address, for those who have to choose one. */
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

  // An earlier form may have left its place. This one is empty before its fields look for one.
  useLayoutEffect(() => {
    dispatch(clearLocation());
    return () => void dispatch(clearLocation());
  }, [dispatch]);

  const ask = () => {
    // Something was loaded or checked before, and she may look at something else by now.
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
    /** Leads back to the place that she has chosen. */
    edit:
      hasPlace && (isCompany || hadExpress || hadPlace || hasExpress)
        ? () => dispatch(openLocationPicker({ initialAddress: address }))
        : undefined,
    /**
     * What is saved with the address, and whether she has to choose it before. That depends on the
     * PIN: undefined is one that nobody has checked, which is the saved one.
     */
    decide(checkedPin: PinInfo | null | undefined) {
      const isForExpress = checkedPin === undefined ? hadExpress : checkedPin?.expressAvailable;
      const isRequired = isCompany || isForExpress === true;
      // One in the former town would stay with the address if no other took its place.
      const isWanted = isRequired || hadPlace;
      const known = geolocationCoordinates ?? (isRequired ? saved : undefined);
      return {
        isMissing: isWanted && !hasPlace && hasPlaces,
        geoLocation: isWanted ? known : undefined,
      };
    },
  };
}
