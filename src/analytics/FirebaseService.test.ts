/*
 * Compares the events that FirebaseService hands to the recorded analytics module with complete
 * expected lists, so an extra or missing event fails as well. The tests await each report and then
 * look at the record, which is emptied before each test.
 */
import { recorder } from '@/platform/recorder.web';
import { samplePart, sampleCartLine, sampleOffer, sampleOrder } from '../../test/samples';
import { FirebaseService } from './FirebaseService';

const events = () => recorder.calls('analytics', 'logEvent');

beforeEach(() => recorder.clear());

// Null and the array are here because typeof calls them objects too, yet neither may pass as
// parameters.
test.each([undefined, null, 'text', 7, ['list']])(
  'an event with %p for parameters is logged without any',
  async (params) => {
    await FirebaseService.logEvent('Continue_shopping', params);
    // The call must have one argument only: toEqual compares the lengths of arrays, so a trailing
    // undefined would fail.
    expect(events()).toEqual([['Continue_shopping']]);
  },
);

test('a product view is logged with the part’s family and its price in rupees', async () => {
  await FirebaseService.viewProduct(samplePart, sampleOffer);
  await FirebaseService.viewProduct(samplePart);
  // The id is the number 12 here, while the cart events send it as text.
  const params = {
    item_name: 'Brake Pad',
    item_id: 12,
    item_category: 'Brake Pads',
    item_brand: 'Brakora',
    price: 905.5,
    value: 905.5,
    currency: 'INR',
  };
  expect(events()).toEqual([
    ['view_item', params],
    ['view_item', { ...params, price: 0, value: 0 }],
  ]);
});

test('cart events are logged with the part’s class and the price of one piece', async () => {
  await FirebaseService.addToCart(sampleCartLine({ price: 999, quantity: 3 }));
  // A quantity of 0 is reported as it is, with the price of one piece still beside it.
  await FirebaseService.removeFromCart(sampleCartLine({ price: 999, quantity: 0 }));
  const params = {
    item_id: '12',
    item_name: 'Brake Pad',
    item_category: '41',
    quantity: 3,
    price: 9.99,
    value: 9.99,
    currency: 'INR',
  };
  expect(events()).toEqual([
    ['add_to_cart', params],
    ['remove_from_cart', { ...params, quantity: 0 }],
  ]);
});

test('a checkout, its payment and the purchase are reported in rupees', async () => {
  // This value is in rupees already and must come out unchanged, unlike the prices of parts and
  // orders.
  await FirebaseService.beginCheckout(9.05);
  await FirebaseService.beginCheckout(9.05, 'T1');
  await FirebaseService.addPaymentInfo({ value: 5, payment_type: 'card' });
  // The caller's currency replaces the default one, and no value is made up.
  await FirebaseService.addPaymentInfo({ currency: 'USD' });
  await FirebaseService.logPurchase(sampleOrder());
  expect(events()).toEqual([
    ['begin_checkout', { value: 9.05, currency: 'INR' }],
    ['begin_checkout', { value: 9.05, currency: 'INR', transaction_id: 'T1' }],
    ['add_payment_info', { currency: 'INR', value: 5, payment_type: 'card' }],
    ['add_payment_info', { currency: 'USD' }],
    ['purchase', { currency: 'INR', value: 7.6, shipping: 0.5, transaction_id: '55012' }],
  ]);
});
