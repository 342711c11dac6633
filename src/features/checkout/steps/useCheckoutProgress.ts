import { useEffect, useEffectEvent, useState } from 'react';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { CartOffer } from '@/api/records/cart';
import { useAddWishlistPartsMutation } from '@/api/wishlistsApi';
import type { ScreenProps } from '@/navigation/routes';
import { useAuthUser } from '@/platform/useAuthUser';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectHasAccessToken, selectCartState } from '@/store/selectors';
import {
  findCartProblem,
  moveTo,
  toPossibleStep,
  type CartProblem,
  type CheckoutProgress,
} from './CheckoutProgress';
import { showCartMinValueError } from './orderMinimum';

/** Holds the step of the checkout, corrects it if it isn't possible, and keeps the route's `step` in sync. */
export function useCheckoutProgress({ route, navigation }: ScreenProps<'Checkout'>) {
  const dispatch = useAppDispatch();
  const cart = useAppSelector(selectCartState);
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const [addWishlistParts] = useAddWishlistPartsMutation();

  const { step: routeStep } = route.params;
  const [progress, setProgress] = useState<CheckoutProgress>({ step: routeStep, deliveryInfo: {} });
  const { step, isPlacing, skipResult } = progress;

  let next = progress;
  // The checkout may stay open while another customer signs in: drop the addresses and the order.
  const customer = useAuthUser()?.uid;
  const [lastCustomer, setLastCustomer] = useState(customer);
  if (customer !== lastCustomer) {
    setLastCustomer(customer);
    next = { step: Math.min(step, CHECKOUT_STEPS.DELIVERY), deliveryInfo: {} };
  }
  // The header and links change the step through the route.
  const [lastRouteStep, setLastRouteStep] = useState(routeStep);
  if (routeStep !== lastRouteStep) {
    setLastRouteStep(routeStep);
    if (routeStep !== step) next = moveTo(next, routeStep);
  }
  const problem = findCartProblem(next, cart);
  next = toPossibleStep(next, problem, isSignedIn);
  if (next !== progress) setProgress(next);

  useEffect(() => {
    if (routeStep === step) return;
    navigation.setParams({ step });
    // During a payment the step can't change: the customer goes on to the success page instead.
    skipResult?.();
  }, [routeStep, step, navigation, skipResult]);

  /** Kept until the customer proceeds from the cart. */
  const [cartProblem, setCartProblem] = useState<CartProblem>();
  const nextProblem = problem ?? (step > CHECKOUT_STEPS.CART ? undefined : cartProblem);
  if (nextProblem !== cartProblem) setCartProblem(nextProblem);

  // Pricing may still return the checkout to the cart: until it ends, keep displaying the last step.
  const isCertain = step === CHECKOUT_STEPS.CART || !(cart.isFetching || isPlacing);
  const [displayedStep, setDisplayedStep] = useState<CHECKOUT_STEPS>();
  if (isCertain && displayedStep !== step) setDisplayedStep(step);

  const showMinimum = useEffectEvent(() => {
    if (cart.total > 0) dispatch(showCartMinValueError(cart));
  });
  useEffect(() => {
    if (cartProblem === 'minimum') showMinimum();
  }, [cartProblem]);

  /** The lines that vanished last. Each pricing lists them in a new array, whose parts are saved once. */
  const [vanished, setVanished] = useState<CartOffer[]>([]);
  if (problem === 'removed' && cart.unavailableOffers !== vanished) {
    setVanished(cart.unavailableOffers);
  }
  const saveVanished = useEffectEvent(() => {
    const removed = [...cart.disabledOffers, ...vanished];
    const partIds = [...new Set(removed.map(({ part }) => part.id))];
    if (isSignedIn) void addWishlistParts({ identifier: 'fromCart', partIds });
  });
  useEffect(() => {
    if (vanished.length > 0) saveVanished();
  }, [vanished]);

  useEffect(() => {
    void CrashlyticsService.log(`Checkout step: ${CHECKOUT_STEPS[step]}`);
  }, [step]);

  return { customer, progress, setProgress, displayedStep, cartProblem };
}
