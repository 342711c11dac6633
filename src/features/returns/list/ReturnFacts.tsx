/*
 * Lays out the facts of one return as labelled cells, without state of its own. The delivery mode
 * decides three texts through returnTexts: the name of the method, the label of the price and the
 * label of the address. An absent box number or address is shown as a dash.
 */
import { StyleSheet, View } from 'react-native';
import type { SalesReturn } from '@/api/records/returns';
import { formatMoney } from '@/ui/formatMoney';
import { LabelButton } from '../label/LabelButton';
import { ReturnFact } from './ReturnFact';
import {
  getReturnAddressLabel,
  getReturnDeliveryModeLabel,
  getReturnDeliveryPriceLabel,
  getReturnPickupAddress,
} from './returnTexts';

/** What a return's card always shows: its numbers, and how the part travels back. */
export function ReturnFacts({ returnItem }: { returnItem: SalesReturn }) {
  const { returnId, returnNumber, boxNumber, deliveryMode, shippingFeeAmount } = returnItem;
  // When this is null or undefined, the price cell reads "Free" in green. A formatted fee keeps
  // the default colour.
  const fee = formatMoney(shippingFeeAmount, { paise: true });
  return (
    <View style={styles.grid}>
      <ReturnFact label="Return #" end={<LabelButton returnId={returnId} />}>
        {returnNumber}
      </ReturnFact>
      <ReturnFact label="Box Number">{boxNumber || '-'}</ReturnFact>
      <ReturnFact label="Delivery Method">{getReturnDeliveryModeLabel(deliveryMode)}</ReturnFact>
      <ReturnFact
        label={getReturnDeliveryPriceLabel(deliveryMode)}
        color={fee ? undefined : '#189c56'}
      >
        {fee ?? 'Free'}
      </ReturnFact>
      <ReturnFact label={getReturnAddressLabel(deliveryMode)} fullWidth>
        {getReturnPickupAddress(returnItem.pickupAddress)}
      </ReturnFact>
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
