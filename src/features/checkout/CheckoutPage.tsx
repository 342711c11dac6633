import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { metricsCheckoutProceedClick } from '@/analytics/dataLayer';
import type { ScreenProps } from '@/navigation/routes';
import { useBackHandler } from '@/platform/useBackHandler';
import { clearErrors } from '@/store/accountActions';
import { adoptPreviousLines, clearUnavailableCartOffers } from '@/store/cartActions';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { clearLocation } from '@/store/clearLocation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setCreatedOrder } from '@/store/ordersActions';
import { resetPaymentState } from '@/store/paymentActions';
import { selectHasAccessToken } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { CartPage } from './cart/CartPage';
import { CheckoutAuthView } from './delivery/CheckoutAuthView';
import { CheckoutDeliveryView } from './delivery/CheckoutDeliveryView';
import { CheckoutPaymentView } from './payment/CheckoutPaymentView';
import { placeOrder } from './payment/placeOrder';
import { waitForFocus, type CheckoutScreen } from './payment/waitForFocus';
import { CheckoutReviewView } from './review/CheckoutReviewView';
import { checkCart } from './steps/checkCart';
import { moveTo, type CheckoutProgress } from './steps/CheckoutProgress';
import { CheckoutStepperView } from './steps/CheckoutStepperView';
import { reportStep } from './steps/reportStep';
import { useCheckoutProgress } from './steps/useCheckoutProgress';

const { CART, AUTHORIZATION, DELIVERY, REVIEW, PAYMENT } = CHECKOUT_STEPS;

/** The whole way from the cart to a paid order, step by step. */
export function CheckoutPage(props: ScreenProps<'Checkout'>) {
  const { navigation } = props;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const { customer, progress, setProgress, displayedStep, cartProblem } =
    useCheckoutProgress(props);
  const { step, deliveryInfo, order, isPlacing = false, skipResult } = progress;

  const adoptCart = useEffectEvent(() => {
    // A guest who comes from the home page has seen the cart's total: keep a previous customer's lines after
    // the sign-in. Buying a single part opens the sign-in step, without showing the cart.
    if (!isSignedIn && props.route.params.step > AUTHORIZATION) dispatch(adoptPreviousLines());
  });
  useEffect(() => {
    adoptCart();
    dispatch(setCreatedOrder(null));
    dispatch(resetPaymentState());
    dispatch(clearErrors());
    dispatch(clearLocation());
  }, [dispatch]);

  const goTo = (next: CHECKOUT_STEPS) => {
    // During a payment the step can't change: the customer goes on to the success page instead.
    if (skipResult) skipResult();
    else setProgress((current) => moveTo(current, next));
  };
  useBackHandler(isFocused && step > AUTHORIZATION, () =>
    goTo(step === DELIVERY ? CART : step - 1),
  );

  const proceed = () => {
    if (!dispatch(checkCart())) return;
    void metricsCheckoutProceedClick();
    // The cart page has shown the changes. If they stayed, the checkout would return to the cart.
    dispatch(clearUnavailableCartOffers());
    if (!isSignedIn) dispatch(adoptPreviousLines());
    goTo(isSignedIn ? DELIVERY : AUTHORIZATION);
  };
  const complete = (next: CHECKOUT_STEPS, result: Partial<CheckoutProgress> = {}) => {
    dispatch(reportStep(step));
    setProgress((current) =>
      // Ignore a step that completes after the customer has left it.
      current.step === step ? moveTo({ ...current, ...result }, next) : current,
    );
  };

  const place = async (providerId: string) => {
    if (!order) return;
    const update = (changes: Partial<CheckoutProgress>) =>
      // Ignore the result if the checkout has another order by now: another customer may have signed in.
      setProgress((current) => (current.order === order ? { ...current, ...changes } : current));
    const screen: CheckoutScreen = {
      isInFront: navigation.isFocused,
      waitForFocus: () => waitForFocus(props),
      onCanSkipResult: (skip) => update({ skipResult: skip }),
    };
    const placement = dispatch(placeOrder({ order, providerId, screen }));
    if (!placement) return;
    update({ isPlacing: true });
    const status = await placement;
    if (status) navigation.replace('SuccessOrder', { status });
    else update({ order: undefined, isPlacing: false, skipResult: undefined });
  };

  return (
    <View style={styles.page}>
      <CheckoutStepperView step={step} isSignedIn={isSignedIn} onChangeStep={goTo} />
      {displayedStep === undefined && <LoadingSpinner style={styles.page} />}
      {displayedStep === CART && (
        <CartPage
          isRedirectToCart={cartProblem !== undefined && cartProblem !== 'minimum'}
          deliveryInfo={deliveryInfo}
          onProceed={proceed}
        />
      )}
      {displayedStep === AUTHORIZATION && (
        <CheckoutAuthView onComplete={() => complete(DELIVERY)} />
      )}
      {displayedStep === DELIVERY && (
        <CheckoutDeliveryView
          key={customer}
          deliveryInfo={deliveryInfo}
          onComplete={(chosen) => complete(REVIEW, { deliveryInfo: chosen })}
        />
      )}
      {displayedStep === REVIEW && (
        <CheckoutReviewView
          deliveryInfo={deliveryInfo}
          onComplete={(reviewed) => complete(PAYMENT, { order: reviewed })}
        />
      )}
      {displayedStep === PAYMENT && order && (
        <CheckoutPaymentView order={order} isPlacing={isPlacing} onComplete={place} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
