/*
 * Takes orders from the cart to payment and checks that each ends up placed and paid no more often
 * than it should, even when presses are doubled, responses are held or lost, or the app is
 * restarted. Most tests fill the cart through the API first, then sign in and walk to the payment
 * step with goToPayment. The backend is told how to misbehave before the press that triggers the
 * request, and its record of requests is the proof of what was really sent. setPayment decides how
 * the payment itself ends, so it has to be called before the payment starts.
 */
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { requestAs, fillCart, goToPayment, openFromMenu } from './checkoutSteps';
import { button, buyButton } from './controls';
import { expect, journey } from './journey';
import { passwordField, usernameField } from './signInSteps';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

const { offers, parts } = seedIds;

journey('a guest signs in during the checkout, and places an order', async ({ page, backend }) => {
  await startAsGuest(page);
  const part = `${backend.url}/catalog/part-any-${parts.ordinary}/`;
  // The link is itself a URL, so it is encoded to travel whole inside the query of another one.
  await page.goto(`/?link=${encodeURIComponent(part)}`);
  await page.getByPlaceholder('Pincode', { exact: true }).fill('682031');
  await buyButton(page, 'BUY NOW').tap();
  await usernameField(page).fill(EMAILS.plain);
  await page.keyboard.press('Enter');
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');

  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  await page.evaluate(() => standIns?.setPayment('Pay'));
  // The second click comes while the first is being handled. The count of one request below shows
  // that it is ignored.
  await button(page, /^PLACE ORDER/).dblclick();
  await expect(page.getByText('Your payment is successful!')).toBeVisible();
  expect(await backend.requests('/checkout/place-order')).toHaveLength(1);

  // The order has emptied the cart, on the device and in the account.
  await button(page, 'Cart').tap();
  await expect(page.getByText('Shopping cart is empty')).toBeVisible();
  await button(page, 'Back').tap();
  // Going back from the cart must not bring up the finished order's screen again.
  await expect(page.getByText('Thank You For Your Order!')).toBeHidden();
});

journey('nothing leads away from an order that is being placed', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [offers.ordinary]: 2 });
  await startSignedIn(page, backend);
  await goToPayment(page);
  // Holding the response keeps the app in the middle of placing the order while the ways out are
  // tried.
  await backend.misbehave({ path: '/checkout/place-order', isHeld: true });
  await button(page, /^PLACE ORDER/).tap();
  // The tap returns before the request arrives. Without this wait, the ways out could be tried too
  // early.
  await expect.poll(() => backend.requests('/checkout/place-order')).toHaveLength(1);

  // Tries the Escape key, the earlier checkout step, the header's cart and the side menu in turn.
  // The order button must still be there after all four.
  await page.keyboard.press('Escape');
  await button(page, 'Delivery').tap();
  await button(page, /^Cart, /).tap();
  await openFromMenu(page, 'Cart');
  await expect(button(page, /^PLACE ORDER/)).toBeVisible();
  // Set before behave() releases the response, because the payment follows as soon as the order is
  // known.
  await page.evaluate(() => standIns?.setPayment('Cancel'));
  await backend.behave();
  await expect(page.getByText('The payment was cancelled')).toBeVisible();
});

journey('an order that was not paid is paid later, once', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.business, { [offers.ordinary]: 2 });
  await startSignedIn(page, backend, EMAILS.business);
  await goToPayment(page);
  await page.evaluate(() => standIns?.setPayment('Cancel'));
  await button(page, /^PLACE ORDER/).tap();
  await button(page, 'PAY NOW').tap();

  const sheet = page.getByRole('dialog', { name: 'Payment Method' });
  await sheet.getByRole('radio', { name: 'tarvel Wallet' }).tap();
  // A double press again, this time on the payment: the wallet may be charged by one request only.
  await button(page, 'CONFIRM').dblclick();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('Your payment is successful! Order was paid.').first()).toBeVisible();
  await expect(button(page, 'PAY NOW')).toBeHidden();
  expect(await backend.requests('/tarvel_wallet')).toHaveLength(1);
  // The app store's review dialog is requested.
  const countReviews = () =>
    page.evaluate(() => standIns?.recorder.calls('storeReview', 'request').length);
  // Polled, since the request for a review may come a little after the success message.
  await expect.poll(countReviews).toBe(1);
});

journey('an order survives the end of the app before its payment', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.business, { [offers.ordinary]: 7 });
  await startSignedIn(page, backend, EMAILS.business);
  await goToPayment(page);
  // Here the order goes through and only the start of its payment hangs, so the reload happens
  // when the order exists but is unpaid.
  await backend.misbehave({ path: '/sales/order/pay/', isHeld: true });
  await button(page, /^PLACE ORDER/).tap();
  await expect.poll(() => backend.requests('/sales/order/pay/')).toHaveLength(1);

  await page.reload();
  await expect(page.getByRole('alertdialog')).toContainText('was placed');
  await button(page, 'OK').tap();
  // The unusual quantity ties the screen to this very order: 7 was put into the cart above.
  await expect(page.getByText('× 7')).toBeVisible();
  await expect(button(page, 'Cart')).toBeVisible();
});

journey('an order whose response was lost is reported as placed', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [offers.ordinary]: 2 });
  await startSignedIn(page, backend);
  await goToPayment(page);
  const PLACE = '/checkout/place-order';
  // The backend carries out the request but its response never arrives, once. Later requests work,
  // so the app can find out what became of the order.
  await backend.misbehave({ path: PLACE, times: 1, isProcessed: true, isCutOff: true });
  await button(page, /^PLACE ORDER/).tap();
  const message = page.getByRole('alertdialog');
  await expect(message).toContainText(/Your order #\S+ was placed/);
  await button(page, 'OK').tap();
  await expect(page.getByText('Shopping cart is empty')).toBeVisible();
  // One request means that the app did not answer the lost response by placing the order a second
  // time.
  expect(await backend.requests(PLACE)).toHaveLength(1);
  expect(await backend.requests('/sales/order/pay/')).toEqual([]);
});

journey('changed offers are shown before an order can be placed', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [offers.ordinary]: 1, [offers.withTwoInStock]: 2 });
  await startSignedIn(page, backend);
  // After a change the customer is back at the cart with a notice. This walks forward again
  // through the cart and the delivery step, and stops where CONTINUE is next.
  const goOn = async () => {
    await expect(page.getByText(/^Part quantity or part availability was updated/)).toBeVisible();
    await button(page, 'PROCEED TO CHECKOUT').last().tap();
    await button(page, 'PROCEED').tap();
  };

  await goToPayment(page);
  await button(page, 'Delivery').tap();
  await button(page, /^DELIVER TO THIS ADDRESS: 7 Residency Road/).tap();
  await button(page, 'PROCEED').tap();
  await button(page, 'CONFIRM').tap();
  await button(page, 'CONTINUE').tap();
  // From here on the address is chosen, so every recorded checkout request should belong to it.
  await backend.forgetRequests();
  await backend.changeOffer(offers.ordinary, { price: 160_000 });
  await button(page, /^PLACE ORDER/).tap();
  await goOn();

  await expect(button(page, 'CONTINUE')).toBeVisible();
  await button(page, 'Delivery').tap();
  // The first change was noticed on placing the order; this one has to be noticed already on
  // leaving the delivery step.
  await backend.changeOffer(offers.withTwoInStock, { isDisabled: true });
  await button(page, 'PROCEED').tap();
  await goOn();

  await button(page, 'CONTINUE').tap();
  // The price is given in hundredths of a rupee: 160,000 for one piece is ₹1,600.00. The disabled
  // offer adds nothing.
  await expect(button(page, 'PLACE ORDER ₹1,600.00')).toBeVisible();
  expect(await backend.requests('/checkout/place-order')).toEqual([]);
  // The part that is no longer available is saved to a wishlist.
  expect(await backend.requests('/crm/wishlist/parts/add')).toHaveLength(1);

  // The cart was always priced for the chosen address, and the order goes there.
  await button(page, /^PLACE ORDER/).tap();
  await expect.poll(() => backend.requests('/checkout/place-order')).toHaveLength(1);
  const requests = await backend.requests('/checkout/');
  // Keeps the requests up to and including the order, drops the reviews, and reverses the rest so
  // that the order comes first. With the order at index 3, slice(0, 4) keeps four. The poll above
  // matters: an index of -1 would leave nothing to parse.
  const [order, ...pricings] = requests
    .slice(0, 1 + requests.findIndex(({ path }) => path.endsWith('/place-order')))
    .filter(({ path }) => !path.endsWith('/review'))
    .map(({ body }) => JSON.parse(body))
    .reverse();
  // Comparing sets allows any number of pricings but only one pincode, and fails if there were
  // none at all.
  expect(new Set(pricings.map(({ pin }) => pin))).toEqual(new Set(['560025']));
  const list = await requestAs(backend, EMAILS.plain, '/customer/address/list/shipping');
  expect((await list.json()).items).toContainEqual(
    expect.objectContaining({ id: order.shipping, pin: 560025 }),
  );
});
