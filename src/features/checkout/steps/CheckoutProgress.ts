import type { DeliveryInfo } from '@/api/records/checkout';
import type { CartState } from '@/store/cartReducer';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import type { ReviewedOrder } from '../review/composeCheckoutOrder';
import { getCartChange, type CartChange } from './getCartChange';
import { isBelowMinimum } from './orderMinimum';

const { CART, AUTHORIZATION, DELIVERY, PAYMENT } = CHECKOUT_STEPS;

/** How far the customer has come, and what she has decided on her way. */
export interface CheckoutProgress {
  step: CHECKOUT_STEPS;
  deliveryInfo: DeliveryInfo;
  /** As she has reviewed it. */
  order?: ReviewedOrder;
  /** The order is being placed or paid. Until that has ended, nothing leads back from it. */
  isPlacing?: boolean;
  /** Leads on to the order while its payment is at the provider's, who may never answer. */
  goOn?: () => void;
}

/** Why the cart can't be ordered as it is. */
export type CartProblem = CartChange | 'minimum';

/** What she decided holds until she is back at the cart, and for nobody else. */
export function moveTo(progress: CheckoutProgress, step: CHECKOUT_STEPS): CheckoutProgress {
  if (progress.isPlacing) return progress;
  return step > AUTHORIZATION ? { ...progress, step } : { step, deliveryInfo: {} };
}

export function findCartProblem(
  { step, isPlacing }: CheckoutProgress,
  cart: CartState,
): CartProblem | undefined {
  // A cart that is being priced tells nothing, nor does the one that an order has emptied.
  if (cart.isFetching || isPlacing) return undefined;
  const change = step === AUTHORIZATION ? undefined : getCartChange(cart, step === CART);
  return change ?? (step > CART && isBelowMinimum(cart) ? 'minimum' : undefined);
}

/** The step she is at, unless what it needs is missing: then the one where that can be mended. */
export function findPossibleStep(
  { step, order, isPlacing }: CheckoutProgress,
  problem: CartProblem | undefined,
  isSignedIn: boolean,
): CHECKOUT_STEPS {
  if (isPlacing) return step;
  if (problem) return CART;
  if (step > AUTHORIZATION && !isSignedIn) return AUTHORIZATION;
  return step === PAYMENT && !order ? DELIVERY : step;
}
