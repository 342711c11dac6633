import { AlertMessage } from '@/ui/AlertMessage';

/** Reminds the customer that a list keeps parts, not their prices. */
export const PriceNote = () => (
  <AlertMessage
    type="warning"
    message="Note: Price while adding item to the wishlist and at the time of making purchase may vary due to availability of offers"
  />
);
