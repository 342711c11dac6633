/*
 * Plays whole visits of customers, each crossing many screens in one go: signing up and buying,
 * ordering for a workshop and returning parts, and handing the phone to somebody else. The helpers
 * of the other specs do the single steps, while order completes the checkout and hands back the
 * number by which later screens find the order. Each test builds on what its earlier steps left
 * behind, so their sequence cannot be changed freely. The last test is the strictest: it leaves
 * data everywhere, logs out, and searches the screens of the next account for it.
 */
import type { Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { FIRST_PART_ID } from '../backend/seeds/parts';
import { seedIds } from '../backend/seeds/seedIds';
import type { Wishlist } from '../src/api/records/cart';
import { fillIn } from './addressSteps';
import { parts } from './catalogueSteps';
import { requestAs, openFromMenu } from './checkoutSteps';
import { button, buyButton, choose, toast } from './controls';
import { expect, journey } from './journey';
import { orderCard, tab } from './orderSteps';
import { saveFile } from './saveFile';
import { enterUsername, usernameField, passwordField, expectSignedIn } from './signInSteps';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

/** Completes the checkout from the delivery step, pays, and returns the order's number. */
async function order(page: Page) {
  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  // Has to precede the press on the order button, which leads straight into the payment.
  await page.evaluate(() => standIns?.setPayment('Pay'));
  await button(page, /^PLACE ORDER/).tap();
  await expect(page.getByText('Your payment is successful!')).toBeVisible();
  // The number has four digits, a slash and more digits, such as 1234/56. The anchors skip longer
  // texts that merely contain it.
  return page.getByText(/^\d{4}\/\d+$/).innerText();
}

async function searchByPlate(page: Page) {
  await button(page, 'Number Plate').tap();
  await page.getByLabel('Number plate', { exact: true }).fill(seedIds.plates.knownCar);
  await page.keyboard.press('Enter');
}

journey('a guest signs up, orders a part, and asks the support about it', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  await searchByPlate(page);
  await button(page, 'SIGN IN').tap();
  await usernameField(page).fill('leena.dorje@tarvel.test');
  await page.keyboard.press('Enter');
  await passwordField(page).fill(PASSWORD);
  // The second password field belongs to signing up: this address has no account yet.
  await page.getByPlaceholder('Verify password').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expectSignedIn(page);

  // The search is made again after signing in, and this time it leads on to the parts.
  await searchByPlate(page);
  await button(page, 'SEARCH PARTS').tap();
  for (const category of ['Brake System', 'Brake Pads', 'Front Brake Pad Set']) {
    await button(page, category).last().tap();
  }
  await parts(page).first().tap();
  await page.getByPlaceholder('Pincode', { exact: true }).fill('194101');
  // Waits until the pincode is recognised, so that the purchase starts with a known place.
  await expect(page.getByText('Ladakh - Leh 194101')).toBeVisible();
  await buyButton(page, 'BUY NOW').tap();

  const contact = { 'First Name': 'Leena', 'Last Name': 'Dorje', Mobile: '9847012399' };
  // No town is among these values, yet the form shows one below. It matches the pincode entered on
  // the part's page.
  await fillIn(page, { ...contact, Address: '5 Fort Road, Chubi' });
  await expect(page.getByText('Leh, Ladakh, India')).toBeVisible();
  const number = await order(page);

  await openFromMenu(page, 'Orders');
  await orderCard(page, number).tap();
  await expect(page.getByText('Leena Dorje - 9847012399')).toBeVisible();
  await button(page, 'Support').tap();
  await choose(page, 'Question type', 'Where is my order');
  // Offering the new number in this list shows that the support form knows the order just placed.
  await choose(page, 'Order number', number);
  await page.getByPlaceholder('Comment').fill('Can it come to my workshop?');
  await button(page, 'SUBMIT TICKET').tap();
  await expect(page.getByText('Thank you for your feedback.')).toBeVisible();
  await button(page, 'Close').tap();

  await openFromMenu(page, 'Addresses');
  await expect(page.getByText(/5 Fort Road, Chubi/)).toBeVisible();
  await openFromMenu(page, 'Cart');
  await expect(page.getByText('Shopping cart is empty')).toBeVisible();
});

journey('a workshop orders for its cars, and sends two parts back', async ({ page, backend }) => {
  // requestAs sends a POST because a body is given, which creates the wishlist. Its id is needed
  // to add the parts.
  const listed = await requestAs(backend, EMAILS.business, '/crm/wishlist', { name: 'Stock' });
  const { id } = (await listed.json()) as Wishlist;
  // Sixty consecutive ids, from FIRST_PART_ID to FIRST_PART_ID + 59, make the list a long one.
  const partIds = Array.from({ length: 60 }, (_none, index) => FIRST_PART_ID + index);
  await requestAs(backend, EMAILS.business, '/crm/wishlist/parts/add', {
    identifier: `${id}`,
    partIds,
  });

  await startSignedIn(page, backend, EMAILS.business);
  await page.goto('/');
  await button(page, /^Wishlists/).tap();
  await page.getByText('Stock').tap();
  await button(page, 'Table').tap();
  // nth counts from zero, so these are the second and the fifth checkbox on the screen.
  await page.getByRole('checkbox').nth(1).tap();
  await page.getByRole('checkbox').nth(4).tap();
  await button(page, 'ADD TO CART').tap();
  await expect(toast(page, 'Products were added to the cart')).toBeVisible();

  await button(page, /^Garage/)
    .last()
    .tap();
  await button(page, /^Open service kit of Maruti Suzuki Swift/).tap();
  await button(page, 'OEM SERVICE KIT').tap();
  await button(page, 'ADD ALL ITEMS TO CART').tap();
  await expect(page.getByText('ADDED TO CART').first()).toBeVisible();
  await button(page, /^Cart, /)
    .last()
    .tap();
  await button(page, 'PROCEED TO CHECKOUT').first().tap();
  await expect(page.getByText('27ABCPM1234F1Z5')).toBeVisible();
  const number = await order(page);
  // A package number ending in -2 shows that the order was split into more than one package.
  await expect(page.getByText(/^Order Package #.*-2$/)).toBeVisible();

  // The backend expects a colon in place of the slash: 1234/56 becomes 1234:56. The order must be
  // delivered before its documents and returns are used below.
  await backend.deliver(number.replace('/', ':'));
  await openFromMenu(page, 'Orders');
  await tab(page, /^Delivered/).tap();
  await orderCard(page, number).tap();
  await tab(page, 'Documents').tap();
  // The press is handed over as a function, so that saveFile itself decides when it happens.
  const invoice = await saveFile(page, () => button(page, 'Download').first().tap());
  expect(invoice.suggestedFilename()).toMatch(/^Tarvel_Invoice_INV-\d+\.pdf$/);
  await tab(page, 'Items').tap();
  for (const part of [0, 1]) {
    await button(page, 'PREPARE RETURN').nth(part).tap();
    await choose(page, 'Select reason', 'I no longer need the part');
    await button(page, 'PROCEED').tap();
    // One edit button per prepared part: 1 after the first round, 2 after the second.
    await expect(button(page, /^Edit /)).toHaveCount(part + 1);
    // Only the first round goes back to the items. The second stays, as COMPLETE RETURN is pressed
    // from there.
    if (part === 0) await button(page, 'Back').last().tap();
  }
  await button(page, 'COMPLETE RETURN').tap();
  await button(page, 'Confirm').tap();
  await expect(page.getByText(/successfully/)).toBeVisible();
});

/** The menu's entries, each with a text that its screen shows to a customer without orders. */
const MENU_SCREENS = {
  Orders: 'No In-Progress orders',
  Returns: 'No returns found',
  Documents: 'No items found',
  Profile: 'Personal Information',
  Wishlists: 'No Wishlists Created',
  Addresses: /58 Mathura Road/,
  'Company/GST': /58 Mathura Road/,
  Cart: 'Shopping cart is empty',
  Garage: 'Maruti Suzuki 800',
};

journey('the next customer on a phone sees no data of the previous one', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  const signIn = async (email: string) => {
    await enterUsername(page, email);
    await passwordField(page).fill(PASSWORD);
    await page.keyboard.press('Enter');
    await expectSignedIn(page);
  };
  // The first customer leaves a search, a filled cart and a return that is prepared but not sent.
  await signIn(EMAILS.business);
  await page.getByRole('textbox', { name: 'Search' }).fill('clutch kit');
  await page.keyboard.press('Enter');
  await button(page, /^Swift/).tap();
  await buyButton(page, 'ADD TO CART').tap();
  await expect(toast(page, 'Product was added to the cart')).toBeVisible();
  await openFromMenu(page, 'Orders');
  await tab(page, /^Delivered/).tap();
  await orderCard(page).first().tap();
  await button(page, 'PREPARE RETURN').first().tap();
  await choose(page, 'Select reason', 'I no longer need the part');
  await page.getByRole('textbox', { name: 'Quantity' }).fill('1');
  await button(page, 'PROCEED').tap();
  // Confirms that the draft of the return exists. Without it, its absence later on would prove
  // nothing.
  await expect(button(page, /^Edit /)).toBeVisible();
  // The page is not reloaded between the two customers, so data kept in memory has to go as well
  // as data that was saved.
  await openFromMenu(page, 'Logout');

  await signIn(EMAILS.withNineCars);
  // Details of the first customer and the search text, in upper or lower case.
  const traces = page.getByText(/vikram|mehta|9822054321|pimpri|clutch kit/i);
  const lookAround = async () => {
    // A screen that is still loading shows no traces either, so the check waits for the loading to
    // end.
    await expect(page.getByRole('progressbar')).toHaveCount(0);
    await expect(traces).toHaveCount(0);
  };
  await expect(button(page, 'Cart')).toBeVisible();
  for (const [entry, content] of Object.entries(MENU_SCREENS)) {
    await openFromMenu(page, entry);
    // Waiting for the screen's own text first makes sure that the traces are looked for on the
    // right screen.
    await expect(page.getByText(content).first()).toBeVisible();
    await lookAround();
  }
  await button(page, 'Home').last().tap();
  await expect(page.getByText('Search by').first()).toBeVisible();
  // Focus without typing is enough to reveal an earlier search, if one were still offered.
  await page.getByRole('textbox', { name: 'Search' }).focus();
  await lookAround();
  await button(page, 'Support').tap();
  // Text in a field is not found by getByText, so the address filled in here is checked by its
  // value.
  await expect(page.getByPlaceholder('Email')).toHaveValue(EMAILS.withNineCars);
  await lookAround();
});
