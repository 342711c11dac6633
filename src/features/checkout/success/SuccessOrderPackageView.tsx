import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { CheckoutPackage } from '@/api/records/checkout';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import {
  CheckoutSelfPickupModal,
  type CheckoutSelfPickupModalHandle,
} from '../CheckoutSelfPickupModal';
import { CheckoutProductsList } from '../review/CheckoutProductsList';
import { DeliveryOptionRow } from '../review/DeliveryOptionRow';
import { TotalRow } from './TotalRow';

interface Props {
  item: CheckoutPackage;
  /** Its place in the order, counted from 0. */
  index: number;
  orderNumber: string;
}

/** What one parcel of an order holds, and how it comes. */
export function SuccessOrderPackageView({ item, index, orderNumber }: Props) {
  const { items, subTotal, deliveryTotal, selectedDeliveryOption: option } = item;
  const pickupSheet = useRef<CheckoutSelfPickupModalHandle>(null);
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <Text style={styles.title}>{`Order Package #${orderNumber}-${index + 1}`}</Text>
      <CheckoutProductsList isSuccessOrder items={items} />
      <Text style={styles.heading}>SELECTED DELIVERY METHOD</Text>
      <DeliveryOptionRow
        option={option}
        onShowPoint={(selfPickup) => pickupSheet.current?.openModal({ selfPickup })}
      />
      <HorizontalLine />
      <TotalRow
        label="Package total:"
        value={formatMoney(subTotal + deliveryTotal, { paise: true })}
      />
      <CheckoutSelfPickupModal ref={pickupSheet} />
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 15 },
  title: { fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  heading: { fontSize: 12, fontFamily: fonts.medium, color: colors.MENU_ICON },
});
