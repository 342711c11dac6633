/*
 * Checks that the list of returns loads page by page to its end, even after a failed page, and
 * that a return can be cancelled from an order as well as from the list. Both cancellations go
 * through `cancelFirst`, which takes whichever return with a CANCEL button stands first.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { ORDER_NUMBERS } from '../backend/seeds/orders';
import { button, toast } from './controls';
import { expect, journey } from './journey';
import { openOrders, tab } from './orderSteps';
import { startSignedIn } from './startSignedIn';

const numbers = (page: Page) => page.getByText(/^CDR-/);

/**
 * Waits for the message and the new status, so the caller can go on knowing that the cancellation
 * has gone through.
 */
async function cancelFirst(page: Page) {
  await button(page, 'CANCEL').first().tap();
  await button(page, 'CANCEL RETURN').tap();
  await expect(toast(page, 'Return was cancelled')).toBeVisible();
  await expect(page.getByText('Cancelled', { exact: true }).first()).toBeVisible();
}

journey('the list of returns loads to its end', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  const returns = `${backend.url}/u/profile/returns/list`;
  await page.goto(`/?link=${encodeURIComponent(returns)}`);
  await expect(numbers(page).first()).toBeVisible();

  // A page that failed is requested again when the list is scrolled back to its end.
  await backend.misbehave({ path: '?page=2', status: 500, times: 1 });
  // The wheel acts on what lies under the pointer, so the pointer must be over the list first.
  await page.mouse.move(200, 500);
  // Scrolling up and down again makes the list reach its end anew, and `toPass` repeats this until
  // the newest request is for page 5.
  await expect(async () => {
    await page.mouse.wheel(0, -1500);
    await page.mouse.wheel(0, 5000);
    const requests = await backend.requests('/sales/customer-returns/');
    // The last page is empty.
    expect(requests.at(-1)?.path).toContain('page=5');
  }).toPass();
  await expect(page.getByText('Complete', { exact: true }).last()).toBeVisible();
  await expect(page.getByText(/^Approved: /).last()).toBeVisible();
});

journey('a return is cancelled, from the list and from its order', async ({ page, backend }) => {
  await openOrders(page, backend, ORDER_NUMBERS.inManyStates);
  await tab(page, 'Returns').tap();
  await expect(numbers(page)).toHaveCount(1);
  await button(page, 'View more').tap();
  await expect(page.getByText('Money Return')).toBeVisible();
  await cancelFirst(page);
  // The order's one return can't be cancelled twice, so the next cancellation concerns another
  // return.
  await expect(button(page, 'CANCEL')).toBeHidden();

  await button(page, 'Menu').tap();
  await button(page, 'Returns').tap();
  await expect(page.getByRole('heading', { name: 'Returns' })).toBeVisible();
  await cancelFirst(page);
});
