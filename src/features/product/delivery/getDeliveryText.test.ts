/*
 * Compares whole delivery texts for a table of prices, PINs and day counts. With a PIN, transit
 * and dispatch days add up, so 2 and 1 give "3 days"; without one, only the dispatch days count.
 */
import { sampleOffer } from '../../../../test/samples';
import { getDeliveryText } from './getDeliveryText';

const PIN = 411001;

test.each([
  [4900, PIN, 2, 1, 'Delivery within 3 days'],
  [4900, undefined, 2, 1, 'Dispatch within 1 day'],
  [0, PIN, 2, 1, 'Free Delivery (within 3 days)'],
  [0, undefined, 2, 3, 'Free Delivery (dispatch within 3 days)'],
  [0, PIN, 0, 0, 'Free Delivery (within )'],
])(
  'price %i, PIN %s, %i days in transit, %i until dispatch: “%s”',
  (price, pin, transitDays, dispatchDays, text) => {
    const offer = {
      ...sampleOffer,
      deliveryPrice: price,
      deliveryLogisticDays: transitDays,
      deliveryDispatchDays: dispatchDays,
    };
    expect(getDeliveryText(offer, pin)).toBe(text);
  },
);
