/*
 * Builds one analytics event for a completed step from the cart in the store, with a product entry
 * for each line. The step is sent as a number in the products and by its name as the event's
 * context.
 */
import { metricsCheckoutContinueStepClick } from '@/analytics/dataLayer';
import { getCartPartFacts, getPriceFacts } from '@/analytics/dataLayerProducts';
import { toRupees } from '@/analytics/toRupees';
import { CURRENT_CURRENCY } from '@/config/constants';
import type { AppThunk } from '@/store/AppThunk';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';

/** Reports a completed step to analytics. `option` is what the customer chose in it, such as a provider. */
export const reportStep =
  (step: CHECKOUT_STEPS, option?: string): AppThunk =>
  (_dispatch, getState) => {
    const { cart, offers } = getState().cart;
    // Prefers the lines of `cart`, and takes the store's own `offers` while `cart` is null.
    const products = (cart?.offers ?? offers).map((line) => ({
      ...getCartPartFacts(line),
      ...getPriceFacts(toRupees(line.price)),
      id: String(line.id),
      variant: line.part.brandIsOem,
      quantity: line.quantity,
      step,
      ...(option && { option }),
    }));
    // Not awaited, so the checkout doesn't wait for the report.
    void metricsCheckoutContinueStepClick({
      eventContext: CHECKOUT_STEPS[step],
      ecommerce: { currencyCode: CURRENT_CURRENCY, checkout: { actionField: {}, products } },
    });
  };
