import type { Page } from '@playwright/test';
import { landmarks } from '../backend/seeds/landmarks';
import { ORDER_NUMBERS } from '../backend/seeds/orders';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { openOrders, orderTitle, tab } from './orderSteps';

const { offers } = landmarks;
const { unpaid, unpaidInWork, inManyStates, toRepeat } = ORDER_NUMBERS;

async function chooseReason(page: Page, reason: string) {
  await page.getByRole('combobox', { name: 'Select reason' }).tap();
  await page.getByRole('radio', { name: reason }).tap();
}

journey('a whole order is cancelled, once', async ({ page, backend }) => {
  await openOrders(page, backend, unpaid);
  // Its items can't be cancelled one by one.
  await expect(button(page, 'CANCEL')).toBeHidden();
  await button(page, 'Cancel order').tap();
  const sheet = page.getByRole('dialog', { name: 'Cancel Order' });
  await sheet.getByRole('button', { name: 'CANCEL ORDER' }).tap();
  await expect(sheet.getByText('This field is required.')).toBeVisible();
  await chooseReason(page, 'Another reason');
  await sheet.getByPlaceholder('Comment').fill('The car was sold');

  await backend.misbehave({ path: '/sales/order/cancel', status: 500, times: 1 });
  const cancel = sheet.getByRole('button', { name: 'CANCEL ORDER' });
  await tapUntil(cancel, sheet.getByText('The test asked for it'));
  await expect(sheet.getByPlaceholder('Comment')).toHaveValue('The car was sold');

  await expect(async () => {
    await cancel.dblclick({ timeout: 1000 });
    await expect(toast(page, 'Order was cancelled')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('(Cancelled)')).toBeVisible();
  await expect(button(page, 'Cancel order')).toBeHidden();
  expect(await backend.requests('/sales/order/cancel')).toHaveLength(2);
});

journey('an item is cancelled', async ({ page, backend }) => {
  await openOrders(page, backend, unpaidInWork);
  await button(page, 'CANCEL').first().tap();
  await chooseReason(page, 'I ordered by mistake');
  await button(page, 'CANCEL ITEM').tap();
  await expect(page.getByText('Cancel requested', { exact: true }).first()).toBeVisible();
  await expect(page.getByText('Cancel Requested: 4')).toBeVisible();
});

journey('an order is paid late', async ({ page, backend }) => {
  await openOrders(page, backend, unpaid);
  await tab(page, 'Payments').tap();
  await page.evaluate(() => standIns?.setPayment('Pay'));
  await button(page, /^PAY NOW/).tap();
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText('Received')).toBeVisible();
  await expect(button(page, /^PAY NOW/)).toBeHidden();
});

journey(
  'a part that is sent in place of another one can be looked at',
  async ({ page, backend }) => {
    await openOrders(page, backend, inManyStates);
    await tab(page, 'Dispatched: 1').tap();
    const replacement = button(page, /^Replaced with /);
    const number = (await replacement.getAttribute('aria-label'))?.replace('Replaced with ', '');
    await replacement.tap();
    const dialog = page.getByRole('dialog', { name: 'Replaced part' });
    await dialog.getByRole('link', { name: number }).tap();
    await expect(dialog).toBeHidden();
    await expect(page.getByText('Front Brake Pad Set Maruti Suzuki Swift').first()).toBeVisible();
    await button(page, 'Back').tap();
    await expect(orderTitle(page, inManyStates)).toBeVisible();

    // Its box and its invoice are a tab away.
    await tab(page, 'Dispatched: 1').tap();
    await button(page, `Actions for ${number}`).tap();
    await button(page, 'Show shipment info').tap();
    await expect(tab(page, 'Shipments')).toHaveAttribute('aria-selected', 'true');
    const boxes = page.getByText(/^Box #/);
    await expect(boxes).toHaveCount(1);
    // The others are there when she opens the tab herself.
    await tab(page, 'Payments').tap();
    await tab(page, 'Shipments').tap();
    await expect.poll(() => boxes.count()).toBeGreaterThan(1);
  },
);

journey('an order is repeated with what there still is', async ({ page, backend }) => {
  await openOrders(page, backend, toRepeat);
  await button(page, 'Reorder Items').tap();
  const sheet = page.getByRole('dialog', { name: 'Reorder Items' });
  await expect(sheet.getByText('Not Available')).toHaveCount(1);
  await expect(sheet.getByText('Out of stock')).toHaveCount(1);
  await expect(sheet.getByText('Sold in packs of 4')).toBeVisible();

  await sheet.getByRole('button', { name: 'View Replacements' }).tap();
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Aftermarket Replacement Parts' })).toBeVisible();
  await button(page, 'Back').tap();

  await button(page, 'Reorder Items').tap();
  await sheet.getByRole('button', { name: /^Add Front Brake Pad Set/ }).tap();
  await expect(sheet.getByText('ADDED TO CART')).toBeVisible();
  await sheet.getByRole('button', { name: 'ADD ALL ITEMS TO CART' }).dblclick();
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('heading', { name: 'My Cart' })).toBeVisible();
  // With the one that was in the cart before: the part isn't added with the others again.
  const [, added] = await backend.requests('/checkout/sync-cart');
  expect(JSON.parse(added?.body ?? '')).toMatchObject({ offers: { [offers.ordinary]: 2 } });
});
