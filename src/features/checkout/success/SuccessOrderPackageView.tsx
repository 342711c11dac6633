/*
 * Fits a package of a placed order into the card and delivery row of the review step. The pickup
 * sheet sits inside the card and stays under this component's control: the delivery row hands over
 * a pickup point, which goes to the sheet through a ref.
 */
import { useRef } from 'react';
import type { CheckoutPackage } from '@/api/records/checkout';
import {
  CheckoutSelfPickupModal,
  type CheckoutSelfPickupModalHandle,
} from '../CheckoutSelfPickupModal';
import { DeliveryOptionRow } from '../review/DeliveryOptionRow';
import { PackageCard } from '../review/PackageCard';

interface Props {
  item: CheckoutPackage;
  /** Its place in the order, counted from 0. */
  index: number;
  /**
   * Joined with the index plus one: order 1205 and index 0 give "Order Package #1205-1".
   */
  orderNumber: string;
}

/** One package of a placed order: its parts, delivery and total. */
export function SuccessOrderPackageView({ item, index, orderNumber }: Props) {
  const pickupSheet = useRef<CheckoutSelfPickupModalHandle>(null);
  return (
    <PackageCard
      isSuccessOrder
      title={`Order Package #${orderNumber}-${index + 1}`}
      items={item.items}
      heading="SELECTED DELIVERY METHOD"
      total={item.subTotal + item.deliveryTotal}
    >
      <DeliveryOptionRow
        option={item.selectedDeliveryOption}
        onShowPoint={(selfPickup) => pickupSheet.current?.openModal({ selfPickup })}
      />
      <CheckoutSelfPickupModal ref={pickupSheet} />
    </PackageCard>
  );
}
