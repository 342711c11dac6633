/*
 * Walks through the checkout's delivery step in a browser: entering and saving addresses, picking
 * delivery options, and reaching the order's review. Journeys that begin with a filled cart put
 * the parts in it first, then sign the customer in, and only then call goToDelivery; the guest
 * comes in through a link to a part instead. The backend fixture changes stock or answers and
 * lists the requests it got, so a journey can check both sides.
 */
import type { Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { ASHA, fillIn } from './addressSteps';
import { fillCart } from './checkoutSteps';
import { button, buyButton, tapUntil } from './controls';
import { expect, journey } from './journey';
import { passwordField, usernameField } from './signInSteps';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

const { offers, parts } = seedIds;
const SAVED = '/customer/profile/address';

/** Starts the app with a filled cart, and goes to the delivery step. */
async function goToDelivery(page: Page) {
  await page.goto('/');
  await button(page, /^Cart, /).tap();
  await button(page, 'PROCEED TO CHECKOUT').tap();
  await expect(page.getByText('Shipping Address')).toBeVisible();
}

const review = (page: Page) => page.getByRole('heading', { name: 'Order Package #1' });

journey('a guest signs up, and enters a first address', async ({ page, backend }) => {
  await startAsGuest(page);
  const part = `${backend.url}/catalog/part-any-${parts.ordinary}/`;
  // The link is itself a URL, so it is encoded to stay one query value: each `/` in it becomes
  // `%2F`.
  await page.goto(`/?link=${encodeURIComponent(part)}`);
  await page.getByPlaceholder('Pincode', { exact: true }).fill('194101');
  await buyButton(page, 'BUY NOW').tap();
  await usernameField(page).fill('leena.dorje@tarvel.test');
  await page.keyboard.press('Enter');
  await passwordField(page).fill(PASSWORD);
  await page.getByPlaceholder('Verify password').fill(PASSWORD);
  await page.keyboard.press('Enter');

  // The form has taken over the PIN code from the part's page.
  await expect(page.getByText('Leh, Ladakh, India')).toBeVisible();
  await button(page, 'PROCEED').tap();
  // PROCEED on the untouched form marks four empty fields. The PIN code is filled already, so it
  // isn't one of them.
  await expect(page.getByText('This field is required')).toHaveCount(4);
  await fillIn(page, { ...ASHA, Address: '5 Fort Road, Chubi' });
  await tapUntil(button(page, 'PROCEED'), review(page));
  await expect(page.getByText('5 Fort Road, Chubi, Ladakh, Leh, 194101')).toBeVisible();
  const [saved] = await backend.requests(SAVED);
  // Only the listed properties are compared. The PIN code typed as text on the part's page must
  // arrive as a number.
  expect(JSON.parse(saved?.body ?? '')).toMatchObject({ pin: 194101, is_default: true });
});

journey('in the checkout, an express address is chosen on the map', async ({ page, backend }) => {
  await backend.setRemoteConfig({ flag_geo_location: true });
  await fillCart(backend, EMAILS.newcomer, { [offers.ordinary]: 1 });
  await startSignedIn(page, backend, EMAILS.newcomer);
  await goToDelivery(page);
  await fillIn(page, { ...ASHA, Pincode: '411004' });
  await button(page, 'Start typing your address').tap();
  await page.getByPlaceholder('Start typing your address').fill('wada');
  await page.getByText('Shivaji Road, Shaniwar Peth, Pune, Maharashtra 411030, India').tap();
  await button(page, 'CONFIRM').tap();
  // The field takes just the street, quarter and city of the chosen place; its state, PIN code and
  // country are left out.
  await expect(page.getByPlaceholder('Address', { exact: true })).toHaveValue(
    'Shivaji Road, Shaniwar Peth, Pune',
  );
  await expect(page.getByText('Pune, Maharashtra, India')).toBeVisible();
  // What was typed before the map opened has to survive the choice.
  await expect(page.getByPlaceholder('First Name')).toHaveValue('Asha');
  await tapUntil(button(page, 'PROCEED'), review(page));
  await expect(page.getByText('Show Delivery Location')).toBeVisible();
});

journey('two packages of an order are delivered in different ways', async ({ page, backend }) => {
  const { ordinary, withTwoInStock } = offers;
  await fillCart(backend, EMAILS.withNineCars, { [ordinary]: 2, [withTwoInStock]: 1 });
  await startSignedIn(page, backend, EMAILS.withNineCars);
  await goToDelivery(page);
  // The saved address has no map location yet. CONFIRM adds one, and the review opens.
  await button(page, 'PROCEED').tap();
  await button(page, 'CONFIRM').tap();
  await expect(review(page)).toBeVisible();
  await expect(page.getByText('₹4,830.00')).toBeVisible();

  const pickup = page.getByRole('radio', { name: /^Self Pickup, Karol Bagh/ });
  await pickup.tap();
  const sheet = page.getByRole('dialog', { name: 'Self Pickup Details' });
  await expect(sheet.getByText('Shop 4, Naiwala Gali, Karol Bagh')).toBeVisible();
  // The second click may come while the sheet is closing; the pickup must stay chosen all the
  // same.
  await sheet.getByRole('button', { name: 'PROCEED' }).dblclick();
  await expect(pickup).toBeChecked();
  await page.getByRole('radio', { name: /^Express/ }).tap();
  // Pickup and Express together add ₹99: 4,830 + 99 = 4,929.
  await expect(page.getByText('₹4,929.00')).toBeVisible();
  await button(page, 'CONTINUE').tap();
  await expect(button(page, 'PLACE ORDER ₹4,929.00')).toBeVisible();

  // Opening the review again resets the delivery options.
  await button(page, 'Review').tap();
  await expect(page.getByRole('radio', { name: /^Standard/, checked: true })).toHaveCount(2);
});

journey('a company’s billing address is saved with its GST number', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.newcomer, { [offers.ordinary]: 1 });
  await startSignedIn(page, backend, EMAILS.newcomer);
  await goToDelivery(page);
  await fillIn(page, { ...ASHA, Address: '14 Marine Drive, Ernakulam', Pincode: '682031' });
  await button(page, /^Register as Business/).tap();
  const bill = {
    'GST number': '29ABCPM9876F1Z5',
    'Company name': 'Iyer & Co',
    Mobile: '9847012345',
    Address: '5 Broadway, Ernakulam',
    Pincode: '682011',
  };
  // Mobile, Address and Pincode occur in the shipping form too. `last()` takes the billing field,
  // which comes later on the page; without it, two matches would make `fill` fail.
  for (const [placeholder, value] of Object.entries(bill)) {
    await page.getByPlaceholder(placeholder, { exact: true }).last().fill(value);
  }
  await expect(page.getByText('GST number does not match the state')).toBeVisible();
  await button(page, 'PROCEED').tap();
  // PROCEED has to bring the error into view, and send nothing while it stands.
  await expect(page.getByText('GST number does not match the state')).toBeInViewport();
  expect(await backend.requests(SAVED)).toEqual([]);

  // Differs from the refused number only in its first two digits, 32 instead of 29.
  await fillIn(page, { 'GST number': '32ABCPM9876F1Z5' });
  await expect(page.getByText('GST number does not match the state')).toBeHidden();
  await tapUntil(button(page, 'PROCEED'), review(page));
  const saved = (await backend.requests(SAVED)).map(({ body }) => JSON.parse(body));
  // An array must match in length and order: one request for shipping, then one for billing, and
  // no repeats. The shipping PIN code is sent as a number, the billing one as text.
  expect(saved).toMatchObject([
    { type: 'shipping', pin: 682031 },
    { type: 'billing', pin: '682011', gst: '32ABCPM9876F1Z5', company_name: 'Iyer & Co' },
  ]);
});

journey('leaving the app keeps a half-typed address', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [offers.ordinary]: 1 });
  await startSignedIn(page, backend);
  await goToDelivery(page);
  await page.getByRole('link', { name: 'ADD ADDRESS' }).first().tap();
  await fillIn(page, { ...ASHA, Address: '22 Beach Ro' });
  // Forget the requests so far, so that the counts below cover only the return to the app and the
  // save.
  await backend.forgetRequests();
  await page.evaluate(() => standIns?.setInFront(false));
  await page.evaluate(() => standIns?.setInFront(true));
  // Coming back reloads the addresses once. Wait for that request before looking at the field, as
  // a reload is what could wipe the text.
  await expect.poll(() => backend.requests('/list/shipping')).toHaveLength(1);
  await expect(page.getByPlaceholder('Address', { exact: true })).toHaveValue('22 Beach Ro');

  await fillIn(page, { Address: '22 Beach Road, Fort Kochi', Pincode: '682001' });
  await expect(page.getByText('Kochi, Kerala, India')).toBeVisible();
  // The slow answer keeps the first save under way while the second click lands; still, only one
  // request may go out.
  await backend.misbehave({ path: SAVED, delayMs: 500 });
  await button(page, 'PROCEED').dblclick();
  await expect(page.getByText('22 Beach Road, Fort Kochi, Kerala, Kochi, 682001')).toBeVisible();
  expect(await backend.requests(SAVED)).toHaveLength(1);
});

journey('a stock that falls before the review leads to the cart', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [offers.ordinary]: 2 });
  await startSignedIn(page, backend);
  await goToDelivery(page);
  // The cart holds 2 and the delivery step is already open when the stock drops to 1.
  await backend.changeOffer(offers.ordinary, { stockQuantity: 1 });
  await button(page, 'PROCEED').tap();
  // Another seller has the rest.
  await expect(page.getByText(/^Limited stock from some sellers/)).toBeVisible();
  await button(page, 'PROCEED TO CHECKOUT').first().tap();

  await backend.misbehave({ path: '/checkout/review', status: 500, times: 1 });
  await button(page, 'PROCEED').tap();
  await button(page, 'TRY AGAIN').tap();
  // A second package shows that the two pieces now come from two sellers.
  await expect(page.getByRole('heading', { name: 'Order Package #2' })).toBeVisible();
});
