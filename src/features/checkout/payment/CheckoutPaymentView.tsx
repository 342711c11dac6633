import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { metricsCheckoutPaymentMethodSelect } from '@/analytics/dataLayer';
import { cartApi } from '@/api/cartApi';
import type { CheckoutOrder } from '@/api/records/checkout';
import { refetchQuery } from '@/api/refetchQuery';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartState } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { formatMoney } from '@/ui/formatMoney';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { StepBody } from '../steps/StepBody';
import { PaymentProvidersList } from './PaymentProvidersList';
import { useWallet } from './useWallet';

interface Props {
  /** As the customer has reviewed it. */
  order: CheckoutOrder;
  /** The order is being placed or paid. */
  isPlacing: boolean;
  /** Places the order. */
  onComplete: (providerId: string) => void;
}

/** The payment step. If there is only one provider, the order is placed at once. */
export function CheckoutPaymentView({ order, isPlacing, onComplete }: Props) {
  const dispatch = useAppDispatch();
  const { cart, isFetching } = useAppSelector(selectCartState);
  const isPlaced = useAppSelector((state) => state.orders.createdOrder !== null);
  // True also while an order from a checkout that was closed is still being placed.
  const isOrdering = useAppSelector((state) => state.checkout.isFetching);
  const providers = cart?.payments ?? [];
  const { currentData: wallet, isFetching: isWalletLoading } = useWallet(providers);
  const [pressedId, setPressedId] = useState<string>();
  const { id: chosenId } = providers.find(({ id }) => id === pressedId) ?? providers[0] ?? {};

  useEffect(() => {
    if (chosenId) void metricsCheckoutPaymentMethodSelect(chosenId);
  }, [chosenId]);

  const loadProviders = () =>
    void dispatch(refetchQuery(cartApi.endpoints.getCart, { deliveryInfo: order.address }));
  const placeAtOnce = useEffectEvent(() => {
    if (providers.length === 1 && chosenId) onComplete(chosenId);
  });
  useEffect(() => placeAtOnce(), []);

  return (
    <StepBody>
      <PageTitle startText="Payment" endText="Method" style={styles.title} />
      {isPlacing && isPlaced ? (
        <LoadingSpinner style={styles.loading} />
      ) : providers.length === 0 && !isFetching ? (
        <UnavailableNotice onRetry={loadProviders} />
      ) : (
        <>
          <PaymentProvidersList
            items={providers}
            value={chosenId}
            // The order is already being placed with the chosen provider.
            onChange={(id) => !isPlacing && setPressedId(id)}
            loading={isWalletLoading}
            wallet={wallet}
            orderTotal={order.grandTotal}
          />
          <ButtonSolid
            fullWidth
            title={`PLACE ORDER ${formatMoney(order.grandTotal, { paise: true })}`}
            loading={isPlacing || isOrdering || isFetching || isWalletLoading}
            disabled={!chosenId}
            onPress={() => chosenId && onComplete(chosenId)}
            style={styles.button}
          />
        </>
      )}
    </StepBody>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 15 },
  loading: { marginVertical: 60 },
  button: { height: 50, marginTop: 20 },
});
