/*
 * Tests the Shipments tab of one seeded order that was sent in many boxes, as the business
 * customer sees it. Both tests sign in first and then open the order by handing its web address to
 * the app in the "link" parameter. The first works through the full list: statuses, a reference,
 * tracking and the older order. The second narrows the list to one box, saves its invoice on an
 * emulated Android, and returns to the full list.
 */
import { EMAILS } from '../backend/seeds/customers';
import { ORDER_NUMBERS } from '../backend/seeds/orders';
import { button } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

const { inManyBoxes } = ORDER_NUMBERS;

/** The status of each box, the newest box first. */
const STATUSES = [
  'Delivered',
  'Lost in transit',
  'Box cancelled',
  'Box cancelled',
  'Delayed in transit',
  'Dispatched',
  'Ready to Send',
  'Created',
];

journey('each box of an order shows its status', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  const order = `${backend.url}/u/profile/order/list/order/show/${inManyBoxes}/`;
  // The address is encoded because it is itself the value of a query parameter.
  await page.goto(`/?link=${encodeURIComponent(order)}`);
  await page.getByRole('tab', { name: 'Shipments' }).tap();
  // For each "Status" label, this takes the elements that follow it under the same parent, which
  // hold the value.
  const statuses = page.getByText('Status', { exact: true }).locator('xpath=following-sibling::*');
  // Given an array, toHaveText checks the number and the order of the elements too, so there must
  // be exactly eight.
  await expect(statuses).toHaveText(STATUSES);

  // nth counts from zero. With one button for each box, 6 is the seventh box, "Ready to Send".
  await button(page, 'View more').nth(6).tap();
  await expect(page.getByText(/^Expected Date: /)).toHaveCount(2);
  await button(page, 'Set reference').tap();
  await page.getByPlaceholder('Reference text').fill('For the Swift');
  await button(page, 'SAVE').tap();
  await button(page, 'View more').nth(6).tap();
  await expect(button(page, 'Edit reference: For the Swift')).toBeVisible();

  await button(page, 'TRACKING INFO').first().tap();
  // The recorder keeps one list of arguments for each call; flat turns them into a plain list of
  // addresses. The expected array has one entry, so a link that opens twice fails.
  const getUrls = () => page.evaluate(() => standIns?.recorder.calls('links', 'open').flat());
  await expect.poll(getUrls).toEqual([expect.stringContaining('/?waybill=BB')]);

  // The newest box holds a part of an older order.
  await button(page, 'View more').first().tap();
  await button(page, 'OPEN ORIGINAL ORDER').tap();
  // This relies on the seeds: the older order's number is lower by one.
  await expect(page.getByText(`Order #${Number(inManyBoxes) - 1}`)).toBeVisible();
});

journey(
  'a link opens one box, and an older Android asks before it saves the invoice',
  async ({ page, backend }) => {
    // The script runs on each later navigation before the app's own code, so both page loads below
    // start with the same settings.
    await page.addInitScript(() => {
      const permissions = { notifications: 'granted' } as const;
      globalThis.standInSettings = { androidApiLevel: 29, permissions };
    });
    await startSignedIn(page, backend, EMAILS.business);
    const order = `${backend.url}/u/profile/order/list/order/show/${inManyBoxes}/`;
    await page.goto(`/?link=${encodeURIComponent(order)}`);
    await page.getByRole('tab', { name: 'Shipments' }).tap();
    const number = await page
      .getByText(/^Box #/)
      .nth(2)
      .textContent();
    // Only the number goes into the address: "Box #12" becomes "?box=12".
    await page.goto(`/?link=${encodeURIComponent(`${order}?box=${number?.replace('Box #', '')}`)}`);
    await expect(page.getByText(/^Box #/)).toHaveText([number ?? '']);

    const question = page.getByText(
      'To download invoice we need your permission to access your external storage.',
    );
    await button(page, 'Download invoice').tap();
    await expect(question).toBeVisible();
    await button(page, 'OK').tap();
    // The system's own permission dialog follows.
    await Promise.all([page.waitForEvent('download'), button(page, 'Allow').tap()]);
    await expect(question).toBeHidden();
    // This OK belongs to a later message. The question has to be hidden first, or its own OK could
    // be tapped again.
    await button(page, 'OK').tap();

    await page.getByRole('tab', { name: 'Payments' }).tap();
    await page.getByRole('tab', { name: 'Shipments' }).tap();
    // Leaving the tab and coming back drops the choice of a single box, so all eight show again.
    await expect(page.getByText(/^Box #/)).toHaveCount(STATUSES.length);
  },
);
