/*
 * Shows a package as a card with one radio row for each delivery option, and decides what a press
 * on a row leads to. The package itself comes in through props and isn't changed here: a new
 * choice goes up through selectDeliveryOption, and the card follows when the parent passes the
 * updated item.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import type { CheckoutPackage, DeliveryOption } from '@/api/records/checkout';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import {
  CheckoutSelfPickupModal,
  type CheckoutSelfPickupModalHandle,
} from '../CheckoutSelfPickupModal';
import { confirmPickup, isPickupConfirmed } from './confirmedPickups';
import { DeliveryOptionRow } from './DeliveryOptionRow';
import { PackageCard } from './PackageCard';

interface Props {
  item: CheckoutPackage;
  /** Its place in the order, counted from 0. */
  index: number;
  selectDeliveryOption: (deliveryOption: DeliveryOption) => void;
}

/** One package of the order, with its delivery options to choose from. */
export function CheckoutPackageView({ item, index, selectDeliveryOption }: Props) {
  const dispatch = useAppDispatch();
  const { items, subTotal, deliveryOptions, selectedDeliveryOption: selected } = item;
  const hasOthers = deliveryOptions.length > 1;
  // One sheet serves two purposes: choose opens it to ask for a confirmation, and a row's marker
  // opens it just to show the point.
  const pickupSheet = useRef<CheckoutSelfPickupModalHandle>(null);

  const choose = (deliveryOption: DeliveryOption) => {
    const { id, type, isAvailable, option } = deliveryOption;
    if (!isAvailable) {
      if (option?.reason) dispatch(showAlert({ alertHeader: '', alertMessage: option.reason }));
    } else if (id === selected.id) {
      // Pressing the current choice again must not select it anew or reopen the sheet.
      return;
    } else if (type === 'self-pickup' && !isPickupConfirmed(deliveryOption)) {
      // The choice waits here: nothing is selected until the sheet calls confirm, so closing it
      // keeps the previous option.
      const selfPickup = option?.info;
      pickupSheet.current?.openModal({ deliveryOption, selfPickup, needConfirm: true });
    } else {
      selectDeliveryOption(deliveryOption);
    }
  };
  // Records the confirmation as well as selecting, so that choose can skip the sheet the next
  // time.
  const confirm = (deliveryOption: DeliveryOption) => {
    confirmPickup(deliveryOption);
    selectDeliveryOption(deliveryOption);
  };

  return (
    <PackageCard
      title={`Order Package #${index + 1}`}
      items={items}
      heading={hasOthers ? 'DELIVERY METHODS AVAILABLE' : 'DELIVERY METHOD'}
      total={subTotal + selected.deliveryTotal}
    >
      <View role="radiogroup">
        {deliveryOptions.map((option) => (
          <DeliveryOptionRow
            key={option.id}
            option={option}
            hasOthers={hasOthers}
            isSelected={option.id === selected.id}
            onPress={() => choose(option)}
            onShowPoint={(selfPickup) => pickupSheet.current?.openModal({ selfPickup })}
          />
        ))}
      </View>
      <CheckoutSelfPickupModal ref={pickupSheet} confirmProceed={confirm} />
    </PackageCard>
  );
}
