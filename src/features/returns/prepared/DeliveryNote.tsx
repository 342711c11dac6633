/*
 * Shows a packing hint for a courier pickup, or the return destination with a hint about the next
 * step for self shipping. The destination can be pressed to open the map only if it has a
 * location.
 */
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import type { GeoPoint } from '@/api/records/customer';
import type { OrderAddress } from '@/api/records/orders';
import type { ReturnDeliveryMode as Mode } from '@/api/records/returns';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import { InfoBox } from './InfoBox';
import { Subheading } from './Subheading';
import { UNKNOWN } from './unknown';

/**
 * Passes on just the two coordinates, so nothing else that the point may carry ends up in the
 * navigation parameters.
 */
export const showPlace = ({ latitude, longitude }: GeoPoint) =>
  navigate('LocationPicker', {
    viewCoordinates: { latitude, longitude },
    needConfirm: false,
  });

/**
 * A missing state becomes an empty text, as the template would otherwise print "undefined".
 */
const describePlace = ({ addressLine, cityName, state, pin }: OrderAddress) =>
  `${addressLine},\n${cityName}, ${state?.name ?? ''} ${pin}`;

interface Props {
  mode: Mode;
  /** The address for self shipping. */
  destination?: OrderAddress;
}

/** Explains the chosen delivery method. */
export function DeliveryNote({ mode, destination }: Props) {
  // Returns early, so `destination` has no effect for a courier pickup.
  if (mode === ReturnDeliveryMode.TARVEL_PICKUP) {
    return (
      <InfoBox icon="sales_dispatched">
        {'We will arrange a courier from your address.\n' +
          'Please make sure the items are securely packed.'}
      </InfoBox>
    );
  }
  // A constant keeps its narrowed type inside the press handler below. Without a place, `onPress`
  // is undefined, and `InfoBox` renders a plain view.
  const place = destination?.geoLocation;
  return (
    <View style={styles.note}>
      <Subheading>Return destination</Subheading>
      <InfoBox
        icon="checkout-delivery"
        title={destination ? describePlace(destination) : UNKNOWN}
        onPress={place && (() => showPlace(place))}
      />
      <InfoBox icon="info">
        You will get the return number and full instructions on the next step after you confirm this
        return.
      </InfoBox>
    </View>
  );
}

const styles = StyleSheet.create({ note: { gap: 10 } });
