import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CheckoutPackage, DeliveryOption } from '@/api/records/checkout';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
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
import { TotalRow } from '../success/TotalRow';
import { CheckoutProductsList } from './CheckoutProductsList';
import { confirmPickup, isPickupConfirmed } from './confirmedPickups';
import { DeliveryOptionRow } from './DeliveryOptionRow';

interface Props {
  item: CheckoutPackage;
  /** Its place in the order, counted from 0. */
  index: number;
  selectDeliveryOption: (deliveryOption: DeliveryOption) => void;
}

/** One parcel of the order, for which the customer chooses how it comes. */
export function CheckoutPackageView({ item, index, selectDeliveryOption }: Props) {
  const dispatch = useAppDispatch();
  const { items, subTotal, deliveryOptions, selectedDeliveryOption: selected } = item;
  const hasOthers = deliveryOptions.length > 1;
  const pickupSheet = useRef<CheckoutSelfPickupModalHandle>(null);

  const choose = (deliveryOption: DeliveryOption) => {
    const { id, type, isAvailable, option } = deliveryOption;
    if (!isAvailable) {
      if (option?.reason) dispatch(showAlert({ alertHeader: '', alertMessage: option.reason }));
    } else if (id === selected.id) {
      return;
    } else if (type === 'self-pickup' && !isPickupConfirmed(deliveryOption)) {
      const selfPickup = option?.info;
      pickupSheet.current?.openModal({ deliveryOption, selfPickup, needConfirm: true });
    } else {
      selectDeliveryOption(deliveryOption);
    }
  };
  const confirm = (deliveryOption: DeliveryOption) => {
    confirmPickup(deliveryOption);
    selectDeliveryOption(deliveryOption);
  };

  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <Text role="heading" style={styles.title}>{`Order Package #${index + 1}`}</Text>
      <CheckoutProductsList items={items} />
      <Text style={styles.heading}>
        {hasOthers ? 'DELIVERY METHODS AVAILABLE' : 'DELIVERY METHOD'}
      </Text>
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
      <HorizontalLine />
      <TotalRow
        label="Package total:"
        value={formatMoney(subTotal + selected.deliveryTotal, { paise: true })}
      />
      <CheckoutSelfPickupModal ref={pickupSheet} confirmProceed={confirm} />
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 15 },
  title: { fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  heading: { fontSize: 12, fontFamily: fonts.medium, color: colors.MENU_ICON },
});
