import type { DeliveryInfo } from '@/api/records/checkout';
import type { CartState } from '@/store/cartReducer';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import type { ReviewedOrder } from '../review/composeCheckoutOrder';
import { getCartChange, type CartChange } from './getCartChange';
import { isBelowMinimum } from './orderMinimum';

const { CART, AUTHORIZATION, DELIVERY, PAYMENT } = CHECKOUT_STEPS;

/** The current step, and what the customer has chosen so far. */
export interface CheckoutProgress {
  step: CHECKOUT_STEPS;
  deliveryInfo: DeliveryInfo;
  /** The result of the review step. */
  order?: ReviewedOrder;
  /** The order is being placed or paid. The step can't change meanwhile. */
  isPlacing?: boolean;
  /** Continues without the result of a payment at the provider, which may never respond. */
  skipResult?: () => void;
}

/** Why the cart can't be ordered as it is. */
export type CartProblem = CartChange | 'minimum';

/** Going back to the cart or to the sign-in clears what the customer has chosen. */
export function moveTo(progress: CheckoutProgress, step: CHECKOUT_STEPS): CheckoutProgress {
  if (progress.isPlacing) return progress;
  return step > AUTHORIZATION ? { ...progress, step } : { step, deliveryInfo: {} };
}

export function findCartProblem(
  { step, isPlacing }: CheckoutProgress,
  cart: CartState,
): CartProblem | undefined {
  // Don't judge a cart that is being priced, or one that a running placement may have emptied.
  if (cart.isFetching || isPlacing) return undefined;
  const change = step === AUTHORIZATION ? undefined : getCartChange(cart);
  return change ?? (step > CART && isBelowMinimum(cart) ? 'minimum' : undefined);
}

/** Returns to an earlier step if this one lacks something: a valid cart, a sign-in or a reviewed order. */
export function toPossibleStep(
  progress: CheckoutProgress,
  problem: CartProblem | undefined,
  isSignedIn: boolean,
): CheckoutProgress {
  const { step, deliveryInfo, order, isPlacing } = progress;
  if (isPlacing) return progress;
  // Keep the chosen addresses: it is the app that returns to the cart, not the customer.
  if (problem) return step === CART ? progress : { step: CART, deliveryInfo };
  if (step > AUTHORIZATION && !isSignedIn) return moveTo(progress, AUTHORIZATION);
  return step === PAYMENT && !order ? moveTo(progress, DELIVERY) : progress;
}
