import { StyleSheet, View } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { FormHeading } from './FormHeading';
import { SearchPlaceInput } from './map/SearchPlaceInput';
import { useGeoLocationConfig } from './map/useGeoLocationConfig';
import { openLocationPicker } from './openLocationPicker';

interface Props {
  /** The address that is being changed, or what the form holds. */
  initialAddress?: Partial<CustomerAddress>;
  /** The form is for a new address. */
  newAddress?: boolean;
  /** Express delivery reaches the PIN in the form. */
  expressAvailable?: boolean;
  /** The address in the form as a search text for the map, from `getAddressQuery`. */
  addressQuery: string;
}

/**
 * Asks for the map location, which companies and express delivery need. Renders nothing if none is needed
 * or one is chosen. `useMapAddress` fills the form with the address of the chosen location.
 */
export function PlaceInputView({
  initialAddress,
  newAddress,
  expressAvailable,
  addressQuery,
}: Props) {
  const dispatch = useAppDispatch();
  const { profile, geolocationCoordinates } = useAppSelector(selectUserState);
  const hasMap = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_GEO_LOCATION);
  const config = useGeoLocationConfig();
  const isRequired =
    hasMap &&
    Boolean(profile?.b2b || initialAddress?.delivery_params?.expressAvailable || expressAvailable);

  if (!isRequired || geolocationCoordinates || initialAddress?.geoLocation) return null;

  const choosePlace = (permissionGranted: boolean) =>
    dispatch(
      openLocationPicker({
        permissionGranted,
        newAddress,
        needConfirm: initialAddress !== undefined,
        address: addressQuery,
        initialAddress,
      }),
    );
  return (
    <View style={styles.block}>
      <FormHeading>Delivery Location</FormHeading>
      <CurrentLocationButton onComplete={choosePlace} />
      {!config?.disablePlaceInput && <SearchPlaceInput />}
    </View>
  );
}

const CurrentLocationButton = ({
  onComplete,
}: {
  onComplete: (permissionGranted: boolean) => void;
}) => (
  <ButtonOutlined
    title="USE CURRENT LOCATION"
    icon="map-marker"
    style={styles.button}
    onPress={() => onComplete(true)}
  />
);

const styles = StyleSheet.create({
  block: { marginBottom: 20 },
  button: { marginBottom: 15 },
});
