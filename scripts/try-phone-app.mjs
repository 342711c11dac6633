// Runs the bundle of an Android phone or an iPhone against mocked native modules and a backend of its own, and
// uses the app like a customer.
import { startBackend } from '../backend/startBackend.ts';
import { createCustomer } from './phone/createCustomer.mjs';
import { fillCart } from './phone/journeys/fillCart.mjs';
import { findCarByPhoto } from './phone/journeys/findCarByPhoto.mjs';
import { followLinks } from './phone/journeys/followLinks.mjs';
import { orderPart } from './phone/journeys/orderPart.mjs';
import { returnPart } from './phone/journeys/returnPart.mjs';
import { signInWithoutPassword } from './phone/journeys/signInWithoutPassword.mjs';
import { startPhone } from './phone/startPhone.mjs';

let phone;
let customer;

function fail(error) {
  console.error(`\nThe app failed while ${customer?.getStep()}:`, error?.stack ?? error);
  console.error(`Its screens: ${phone?.screens().join(' > ')}\n${phone?.texts().join('\n')}`);
  process.exit(1);
}

const backend = await startBackend();
phone = startPhone(process.argv[2], { backendUrl: backend.url, onError: fail });
customer = createCustomer(phone, fail);

// On Android the app itself shows a campaign that arrives while it is closed.
if (!phone.isIphone) {
  phone.runInBackground('ReactNativeFirebaseMessagingHeadlessTask', { data: { wzrk_pn: 'true' } });
  const isShown = () => phone.calls.includes('CleverTapReact.createNotification');
  await customer.waitFor('a notification', isShown);
}
await followLinks(phone, customer);
await fillCart(phone, customer);
await findCarByPhoto(phone, customer, backend.url);
await signInWithoutPassword(phone, customer);
await orderPart(phone, customer);
await returnPart(phone, customer);

console.log(`The app serves a customer on ${phone.isIphone ? 'an iPhone' : 'an Android phone'}.`);
process.exit();
