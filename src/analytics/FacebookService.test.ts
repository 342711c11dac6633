/*
 * Checks what reaches the Facebook SDK by reading back the calls that the recorder has kept. A
 * test calls the service and then compares the recorded arguments whole: event name, value and
 * parameters. The record is shared by all tests, and nothing is awaited, so a report has to be
 * made before its method returns.
 */
import { recorder } from '@/platform/recorder.web';
import { sampleCartLine, sampleOffer, sampleOrder, samplePart } from '../../test/samples';
import { FacebookService } from './FacebookService';

/**
 * Without a recorded call this is undefined, so a report whose error was swallowed by the wrapper
 * still fails the comparison.
 */
const lastEvent = () => recorder.calls('facebook', 'logEvent').at(-1);

beforeEach(() => recorder.clear());

test.each([
  [sampleOffer, 905.5],
  [undefined, 0],
])('a product view is reported with the price of the offer, or 0', (offer, value) => {
  FacebookService.viewProduct(samplePart, offer);
  expect(lastEvent()).toEqual([
    'fb_mobile_content_view',
    value,
    {
      fb_content_type: 'product',
      fb_content_id: '12',
      fb_currency: 'INR',
      content_category: '40',
    },
  ]);
});

test('an added cart line counts the price of one piece', () => {
  // The price 999 comes out as 9.99. If the quantity counted, the value would be 29.97.
  FacebookService.logAddToCartEvent(sampleCartLine({ quantity: 3, price: 999 }));
  expect(lastEvent()).toEqual([
    'fb_mobile_add_to_cart',
    9.99,
    {
      fb_currency: 'INR',
      fb_content_type: 'product',
      fb_content_id: '12',
      content_category: '41',
    },
  ]);
});

const lines = [
  sampleCartLine({ quantity: 2, part: { id: 7 } }),
  sampleCartLine({ quantity: 1, part: { id: 9 } }),
];
/**
 * This is compared as text, so the order of the keys and the quotes around the ids matter too.
 */
const contentList = '[{"id":"7","quantity":2},{"id":"9","quantity":1}]';

test('a checkout lists what is in the cart', () => {
  FacebookService.logInitiateCheckoutEvent({ offers: lines, subTotal: 900, total: 3 });
  expect(lastEvent()).toEqual([
    'fb_mobile_initiated_checkout',
    9,
    {
      fb_currency: 'INR',
      fb_content_type: 'product',
      fb_content: contentList,
      fb_payment_info_available: 1,
      fb_num_items: 3,
    },
  ]);
});

test('a purchase lists the lines of all packages', () => {
  FacebookService.logPurchase(sampleOrder([], lines.slice(0, 1), lines.slice(1)));
  expect(recorder.calls('facebook', 'logPurchase')).toEqual([
    [7.6, 'INR', { fb_content_type: 'product', fb_content: contentList }],
  ]);
});

test.each([null, ''])('without an id (%p) the previous customer’s data is cleared', (id) => {
  FacebookService.setUserID('81');
  FacebookService.setUserID(id);
  // Only the second call may clear the user data; setting '81' must leave it alone.
  expect(recorder.calls('facebook', 'setUserId')).toEqual([['81'], [null]]);
  expect(recorder.calls('facebook', 'clearUserData')).toHaveLength(1);
});
