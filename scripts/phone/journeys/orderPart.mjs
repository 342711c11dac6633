import { EMAILS, PASSWORD } from '../../../backend/seeds/customers.ts';

/**
 * A customer searches by text, and orders a part. The connection is lost for a moment, and the first payment
 * is cancelled.
 */
export async function orderPart(phone, { press, see, read, type, arriveAt, leaveAccount }) {
  await leaveAccount();
  await type('Enter Email or Phone number', EMAILS.business);
  await type('Password', PASSWORD);
  await arriveAt('Home');
  await type('Search', 'clutch kit');
  await press(/^Swift/);
  await press('ADD TO CART');
  await press(/^Cart, /);
  await type('Quantity', '2');
  phone.scrollTo(300);
  await press('PROCEED TO CHECKOUT');
  await see('PROCEED');
  phone.setConnected(false);
  await read('No internet connection!');
  phone.setConnected(true);
  await press('PROCEED');
  await press('CONTINUE');
  phone.answers.payment = 'cancel';
  await press(/^PLACE ORDER/);
  await read('The payment was cancelled');
  phone.answers.payment = 'pay';
  await press('PAY NOW');
  await press('CONFIRM');
  await read('Your payment is successful! Order was paid.');
}
