/*
 * Loads the profile and both address lists when the step opens, then hands the lists to
 * `DeliveryForm`. Until all three have arrived it shows a spinner, or a notice with a retry if one
 * has failed. From then on the form stays, even if a later refetch fails, and it reports the
 * chosen addresses through `onComplete`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { DeliveryInfo } from '@/api/records/checkout';
import { useLazyGetProfileQuery } from '@/features/account/userApi';
import { clearLocation } from '@/store/clearLocation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartState, selectUserProfile } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { StepBody } from '../steps/StepBody';
import { DeliveryForm } from './DeliveryForm';
import { useAddressBook } from './useAddressBook';

interface Props {
  /** The addresses chosen on an earlier visit to this step. */
  deliveryInfo: DeliveryInfo;
  onComplete: (deliveryInfo: DeliveryInfo) => void;
}

/** Where the order and its bill go. */
export function CheckoutDeliveryView({ deliveryInfo, onComplete }: Props) {
  const dispatch = useAppDispatch();
  const cart = useAppSelector(selectCartState);
  const profile = useAppSelector(selectUserProfile);
  const [getProfile, profileQuery] = useLazyGetProfileQuery();
  const shipping = useAddressBook('shipping');
  const billing = useAddressBook('billing');

  // Also serves as the retry, so it repeats all three requests, including those that succeeded.
  const load = () => {
    void getProfile();
    void shipping.load();
    void billing.load();
  };
  // Clearing the location keeps one that was picked before this step from being applied to an
  // address here. As an effect event, it sees the current cart without making the effect run
  // again.
  const begin = useEffectEvent(() => {
    AnalyticsService.initiateCheckout(cart);
    dispatch(clearLocation());
    load();
  });
  useEffect(() => begin(), []);

  const isLoading = profileQuery.isFetching || shipping.isFetching || billing.isFetching;
  const hasFailed = profileQuery.isError || shipping.hasFailed || billing.hasFailed;
  const isKnown = profile && shipping.addresses && billing.addresses && !isLoading && !hasFailed;
  // Once the form is shown, keep it mounted during refetches: it holds unsaved input.
  const [hasBegun, setHasBegun] = useState(false);
  // Setting state during render is allowed only under a condition that it ends itself; without
  // `!hasBegun` this would loop.
  if (isKnown && !hasBegun) setHasBegun(true);

  if (hasBegun && shipping.addresses && billing.addresses) {
    return (
      <DeliveryForm
        shippingBook={{ addresses: shipping.addresses, load: shipping.load }}
        billingBook={{ addresses: billing.addresses, load: billing.load }}
        deliveryInfo={deliveryInfo}
        onComplete={onComplete}
      />
    );
  }
  return (
    <StepBody>
      {hasFailed && !isLoading ? <UnavailableNotice onRetry={load} /> : <LoadingSpinner />}
    </StepBody>
  );
}
