import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { DeliveryOption, PickupPoint } from '@/api/records/checkout';
import { PickupPointView } from '@/features/product/PickupPointView';
import { SelfPickupSheet } from '@/features/product/SelfPickupSheet';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { useSheet } from '@/ui/useSheet';

interface Opening {
  /** Handed to `confirmProceed`. */
  deliveryOption?: DeliveryOption;
  selfPickup?: PickupPoint;
  /** Asks the customer to confirm that they can collect the order at the pickup point. */
  needConfirm?: boolean;
}

export interface CheckoutSelfPickupModalHandle {
  openModal: (opening: Opening) => void;
}

interface Props {
  ref?: Ref<CheckoutSelfPickupModalHandle>;
  confirmProceed?: (deliveryOption: DeliveryOption) => void;
}

/** The sheet that shows a pickup point. */
export function CheckoutSelfPickupModal({ ref, confirmProceed }: Props) {
  const { isVisible, content = {}, open, close } = useSheet<Opening>();
  const { deliveryOption, selfPickup, needConfirm } = content;
  useImperativeHandle(ref, () => ({ openModal: open }));

  const proceed = () => {
    if (deliveryOption) confirmProceed?.(deliveryOption);
    close();
  };
  return (
    <SelfPickupSheet isVisible={isVisible} onClose={close}>
      {selfPickup && (
        <ShadowContainer style={styles.card} contentContainerStyle={styles.point}>
          <PickupPointView point={selfPickup} hoursLabel="Business hours" />
        </ShadowContainer>
      )}
      {needConfirm && (
        <>
          <AlertMessage
            type="warning"
            message={
              'By clicking "Proceed" you confirm you are available to collect the order from the selected tarvel Self Pickup point'
            }
          />
          <ButtonSolid fullWidth title="PROCEED" onPress={proceed} />
        </>
      )}
    </SelfPickupSheet>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 8 },
  point: { gap: 15 },
});
