/*
 * Lists the facts of a box as labelled values, taken from the box's delivery option, its shipment
 * and the status text of the caller. Standard delivery can add the carrier and tracking number,
 * and a reverse shipment adds the intent, the reason and, if known, the pickup address.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderAddress, Shipment, ShipmentBox } from '@/api/records/orders';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { getContactName } from '../getContactName';

interface Props {
  box: ShipmentBox;
  shipment: Shipment;
  status: string;
}

/**
 * Joins the place with spaces first, then everything with commas. Empty parts are dropped at both
 * levels, so no stray separators remain: a pin of 110001 and the city Delhi without a state give
 * "110001 Delhi", and a place with no parts disappears from the line.
 */
function toLine(address: OrderAddress): string {
  const { contactPhone, addressLine, pin, stateName, cityName } = address;
  const place = [pin, stateName, cityName].filter(Boolean).join(' ');
  return [getContactName(address), contactPhone, addressLine, place].filter(Boolean).join(', ');
}

/** The seller, delivery method and status of a box. */
export function BoxFacts({ box: { deliveryOption }, shipment, status }: Props) {
  const { reverse, carrier, trackNumber, pickupAddress } = shipment;
  // False too if the box has no delivery option, so the carrier and tracking number are then left
  // out.
  const isStandard = deliveryOption?.type === 'standard';
  return (
    <View style={styles.facts}>
      <ParameterValueView label="Sold by" value={shipment.sellerName} />
      <ParameterValueView label="Delivery Method" value={deliveryOption?.name} />
      {isStandard && carrier?.name && (
        <ParameterValueView label="Shipment by" value={carrier.name} />
      )}
      {isStandard && trackNumber && <ParameterValueView label="Tracking No" value={trackNumber} />}
      {reverse && (
        <>
          <ParameterValueView label="Intent" value="Money Return" />
          <ParameterValueView label="Reason" value={shipment.optionalInfo?.reasonName} />
        </>
      )}
      <ParameterValueView label="Status" value={status} />
      {reverse && pickupAddress && (
        <ParameterValueView fullWidth label="Return Address" value={toLine(pickupAddress)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Cancels out the padding below the last row: the card has its own.
  facts: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: -15 },
});
