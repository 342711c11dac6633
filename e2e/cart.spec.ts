import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import { FIRST_PART_ID } from '../backend/seeds/parts';
import { seedIds } from '../backend/seeds/seedIds';
import type { ServerCart } from '../src/api/records/cart';
import { Messages } from '../src/config/Messages';
import { getTotals } from '../src/store/getTotals';
import { requestAs, fillCart } from './checkoutSteps';
import { button } from './controls';
import { expect, journey } from './journey';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

const { offers, parts } = seedIds;
const inFours = 10 * parts.soldInFours;
const oilFilter = 10 * parts.withMaskedNumber;

const line = (page: Page, name: string) => page.getByRole('group', { name });
const quantity = (page: Page, name: string) =>
  line(page, name).getByRole('textbox', { name: 'Quantity' });
const more = (page: Page, name: string) =>
  line(page, name).getByRole('button', { name: 'Increase quantity' });
const proceed = (page: Page) => button(page, 'PROCEED TO CHECKOUT').first();

async function openCart(page: Page) {
  await page.goto('/');
  await button(page, /^Cart, /).tap();
  await expect(proceed(page)).toBeEnabled();
}

/** Lets the app start with a guest's cart. Call it before `goto`. */
async function startWithCart(page: Page, { url }: BackendControl, offer: Record<number, number>) {
  const response = await fetch(`${url}/marketplace/v1/customer/api/checkout/cart`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ offer }),
  });
  const cart = (await response.json()) as ServerCart;
  const savedCart = { offers: cart.offers, ...getTotals(cart.offers) };
  await startAsGuest(page, { saved: { 'root\\cart': savedCart } });
}

journey('the cart shows a notice when sellers have changed offers', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [offers.ordinary]: 1, [offers.withTwoInStock]: 1 });
  await startSignedIn(page, backend);
  await openCart(page);
  const changed = page.getByText(Messages.cartChanged.title);
  await expect(changed).toBeHidden();

  await line(page, 'Clutch Kit')
    .getByRole('button', { name: /^Open / })
    .tap();
  await expect(button(page, 'ADD TO CART').last()).toBeVisible();
  await backend.changeOffer(offers.ordinary, { price: 160_000 });
  await button(page, 'Back').tap();
  await expect(changed).toBeVisible();
  await expect(line(page, 'Front Brake Pad Set').getByText('₹1,600.00')).toBeVisible();

  await proceed(page).tap();
  await expect(button(page, 'PROCEED')).toBeVisible();
  await backend.changeOffer(offers.withTwoInStock, { isDisabled: true });
  await button(page, 'Cart').tap();
  await expect(line(page, 'Clutch Kit')).toBeHidden();
  await expect(changed).toBeVisible();
  // The part that has left the cart is saved to a wishlist.
  await expect.poll(() => backend.requests('/crm/wishlist/parts/add')).toHaveLength(1);

  await more(page, 'Front Brake Pad Set').tap();
  await expect(changed).toBeHidden();
  await expect(page.getByText('₹3,200.00')).toBeVisible();
});

journey('a quantity above one seller’s stock is split among three', async ({ page, backend }) => {
  await backend.changeOffer(inFours, { stockQuantity: 4 });
  await backend.changeOffer(inFours + 1, { stockQuantity: 4 });
  await backend.changeOffer(inFours + 2, { stockQuantity: 40 });
  await fillCart(backend, EMAILS.plain, { [inFours]: 4 });
  await startSignedIn(page, backend);
  await openCart(page);
  await button(page, 'Set reference').tap();
  await page.getByPlaceholder('Reference text').fill('Blue Swift');
  await button(page, 'SAVE').tap();
  await expect(button(page, 'Edit reference: Blue Swift')).toBeVisible();

  await more(page, 'Spark Plug').tap();
  await more(page, 'Spark Plug').tap();
  await expect(page.getByText(/^Limited stock from some sellers/)).toBeVisible();
  await expect(line(page, 'Spark Plug')).toHaveCount(3);
  await expect(proceed(page)).toBeEnabled();
  for (const field of await quantity(page, 'Spark Plug').all())
    await expect(field).toHaveValue('4');
  await expect(page.getByText('SUBTOTAL (12 items):')).toBeVisible();

  const response = await requestAs(backend, EMAILS.plain, '/checkout/cart', { offer: {} });
  const references = ((await response.json()) as ServerCart).offers.map(
    ({ reference }) => reference,
  );
  expect(references).toEqual(['Blue Swift', 'Blue Swift', 'Blue Swift']);
});

journey('a guest can check out once the total is above the minimum', async ({ page, backend }) => {
  await backend.changeOffer(oilFilter, { price: 5_000 });
  await startWithCart(page, backend, { [offers.ordinary]: 1, [oilFilter]: 1 });
  await openCart(page);
  // The other line moves up to where the second tap falls.
  await button(page, 'Remove from cart').first().dblclick({ delay: 100 });
  await expect(page.getByText('SUBTOTAL (1 item):')).toBeVisible();
  await more(page, 'Oil Filter').tap();
  await expect(page.getByText('₹100.00')).toBeVisible();
  await expect(proceed(page)).toBeEnabled();
  await proceed(page).tap();
  await expect(page.getByText(/Minimum value of order should be above 100 Rupees/)).toBeVisible();

  await quantity(page, 'Oil Filter').fill('3');
  await expect(proceed(page)).toBeDisabled();
  await expect(proceed(page)).toBeEnabled();
  await proceed(page).tap();
  await expect(page.getByPlaceholder('Enter Email or Phone number')).toBeVisible();
});

journey('in a long cart, a quantity typed before scrolling is kept', async ({ page, backend }) => {
  const ids = Array.from({ length: 140 }, (_, index) => 10 * (FIRST_PART_ID + 20 + index));
  await startWithCart(page, backend, Object.fromEntries(ids.map((id) => [id, 1])));
  await openCart(page);
  const count = page.getByText(/^SUBTOTAL/);
  const field = quantity(page, '').first();
  await field.fill('25');
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 20_000);
    await expect(count).toBeInViewport({ timeout: 100 });
  }).toPass();
  const items = Number((await count.innerText()).match(/\d+/));
  expect(items).toBeGreaterThan(100 + 24);
});

journey('changes to the cart survive failed and late responses', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [offers.ordinary]: 1, [offers.withTwoInStock]: 1 });
  await startSignedIn(page, backend);
  await openCart(page);
  await backend.misbehave({ path: '/checkout/', status: 500 });
  await more(page, 'Front Brake Pad Set').tap();
  await expect(page.getByText('SUBTOTAL (3 items):')).toBeVisible();
  await expect(proceed(page)).toBeEnabled();

  await backend.behave();
  await backend.misbehave({ path: '/checkout/', delayMs: 700 });
  await line(page, 'Clutch Kit').getByRole('button', { name: 'Remove from cart' }).tap();
  await expect(page.getByText('Product was removed from cart')).toBeVisible();
  await expect(proceed(page)).toBeEnabled();
  await expect(line(page, 'Clutch Kit')).toBeHidden();
  await page.reload();
  await expect(button(page, 'Cart, 2')).toBeVisible();
});
