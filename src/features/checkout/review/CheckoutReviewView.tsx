/*
 * Shows the order proposed for the cart and the chosen address, and lets the customer adjust it
 * before going on. useCheckoutReview supplies the order with its loading and failure state.
 * Changes to delivery or replacements build a new order and store it with setOrder, from where the
 * cards and the summary are drawn again. Without a shipping address, no proposal is requested and
 * the customer is sent back to the delivery step.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import type { CheckoutOrder, DeliveryInfo } from '@/api/records/checkout';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { showTimeoutAlert } from '@/store/alertSlice';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { useAppDispatch } from '@/store/hooks';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { StepBody } from '../steps/StepBody';
import { CheckoutPackageView } from './CheckoutPackageView';
import { selectDelivery, type ReviewedOrder } from './composeCheckoutOrder';
import { DeliveryAddress } from './DeliveryAddress';
import { ReplacementsSwitch } from './ReplacementsSwitch';
import { ReviewSummary } from './ReviewSummary';
import { UndeliverableParts } from './UndeliverableParts';
import { useCheckoutReview } from './useCheckoutReview';

interface Props {
  deliveryInfo: DeliveryInfo;
  onComplete: (order: ReviewedOrder) => void;
}

/** The review step: the order as it will be sent. */
export function CheckoutReviewView({ deliveryInfo, onComplete }: Props) {
  const { shipping, billing } = deliveryInfo;
  // Two components rather than an early return in one: hooks can't be called conditionally, and
  // useCheckoutReview needs an address that is present.
  return shipping ? (
    <Review address={{ shipping, billing }} onComplete={onComplete} />
  ) : (
    <AddressMissing />
  );
}

function AddressMissing() {
  const dispatch = useAppDispatch();
  // The alert and the navigation are side effects, so they wait for the effect instead of running
  // during the render.
  useEffect(() => {
    dispatch(
      showTimeoutAlert({
        type: 'warning',
        message: 'Please select shipping address',
      }),
    );
    navigate('Checkout', { step: CHECKOUT_STEPS.DELIVERY });
  }, [dispatch]);
  return null;
}

interface ReviewProps {
  address: CheckoutOrder['address'];
  onComplete: (order: ReviewedOrder) => void;
}

function Review({ address, onComplete }: ReviewProps) {
  // While isLoading is set, the spinner wins over everything, so an order for an older cart isn't
  // shown. After that, undeliverable parts come before the order, and the order before the failure
  // notice. CONTINUE is disabled for as long as there are undeliverable parts.
  const { order, setOrder, ...review } = useCheckoutReview({ address, onComplete });
  // The flag decides only whether the switch is offered. The order carries isDisabledReplacements
  // either way.
  const canRefuseReplacements = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_DISABLE_REPLACEMENTS);
  return (
    <StepBody
      footer={
        <ButtonSolid
          title="CONTINUE"
          loading={review.isLoading}
          disabled={review.undeliverable.length > 0}
          onPress={review.proceed}
        />
      }
    >
      <PageTitle startText="Review" />
      {review.undeliverable.length > 0 && !review.isLoading ? (
        <UndeliverableParts lines={review.undeliverable} address={address.shipping} />
      ) : order && !review.isLoading ? (
        <View style={styles.order}>
          {order.packages.map((item, index) => (
            <CheckoutPackageView
              key={item.id}
              item={item}
              index={index}
              selectDeliveryOption={(option) => setOrder(selectDelivery(order, item.id, option))}
            />
          ))}
          {canRefuseReplacements && (
            <ReplacementsSwitch
              value={order.isDisabledReplacements}
              onChange={(isDisabled) => setOrder({ ...order, isDisabledReplacements: isDisabled })}
            />
          )}
          <DeliveryAddress checkoutOrder={order} />
          <ReviewSummary order={order} />
        </View>
      ) : review.hasFailed && !review.isLoading ? (
        <UnavailableNotice onRetry={review.retry} />
      ) : (
        <LoadingSpinner style={styles.loading} />
      )}
    </StepBody>
  );
}

const styles = StyleSheet.create({
  order: { gap: 15, marginTop: 15 },
  loading: { marginVertical: 60 },
});
