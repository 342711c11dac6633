import { useEffect, useEffectEvent, useState } from 'react';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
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

  const { step: asked } = route.params;
  const [progress, setProgress] = useState<CheckoutProgress>({ step: asked, deliveryInfo: {} });
  const { step, isPlacing, skipResult } = progress;

  let next = progress;
  // A checkout that was left open may be found by the next customer.
  const customer = useAuthUser()?.uid;
  const [decidedBy, setDecidedBy] = useState(customer);
  if (customer !== decidedBy) {
    setDecidedBy(customer);
    next = { step: Math.min(step, CHECKOUT_STEPS.DELIVERY), deliveryInfo: {} };
  }
  // The header and links ask for a step through the route.
  const [lastAsked, setLastAsked] = useState(asked);
  if (asked !== lastAsked) {
    setLastAsked(asked);
    if (asked !== step) next = moveTo(next, asked);
  }
  const found = findCartProblem(next, cart);
  next = toPossibleStep(next, found, isSignedIn);
  if (next !== progress) setProgress(next);

  useEffect(() => {
    if (asked === step) return;
    navigation.setParams({ step });
    skipResult?.();
  }, [asked, step, navigation, skipResult]);

  /** Kept until the customer proceeds from the cart. */
  const [cartProblem, setCartProblem] = useState<CartProblem>();
  const isPast = !found && step > CHECKOUT_STEPS.CART;
  if (found ? found !== cartProblem : isPast && cartProblem) setCartProblem(found);

  // Pricing may still return the checkout to the cart: until it ends, keep displaying the last step.
  const isCertain = step === CHECKOUT_STEPS.CART || !(cart.isFetching || isPlacing);
  const [displayedStep, setDisplayedStep] = useState<CHECKOUT_STEPS>();
  if (isCertain && displayedStep !== step) setDisplayedStep(step);

  const reactTo = useEffectEvent((problem: CartProblem) => {
    if (problem === 'minimum') {
      if (cart.total > 0) dispatch(showCartMinValueError(cart));
      return;
    }
    const removed = [...cart.disabledOffers, ...cart.unavailableOffers];
    const partIds = [...new Set(removed.map(({ part }) => part.id))];
    if (isSignedIn && partIds.length > 0) {
      void addWishlistParts({ identifier: 'fromCart', partIds });
    }
  });
  useEffect(() => {
    if (cartProblem) reactTo(cartProblem);
  }, [cartProblem]);

  useEffect(() => {
    void CrashlyticsService.log(`Checkout step: ${CHECKOUT_STEPS[step]}`);
  }, [step]);

  return { customer, progress, setProgress, displayedStep, cartProblem };
}
