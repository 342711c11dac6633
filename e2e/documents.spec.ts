/*
 * Checks how a business customer finds, reads and saves documents, both on an order's page and in
 * the list of all documents. The backend is told to fail or to hold back a single answer just
 * before the step that needs it, and saved files are read as text to look for what they must
 * contain.
 */
import type { Download } from '@playwright/test';
import { readFile } from 'node:fs/promises';
import { EMAILS } from '../backend/seeds/customers';
import { ORDER_NUMBERS } from '../backend/seeds/orders';
import { button } from './controls';
import { expect, journey } from './journey';
import { saveFile } from './saveFile';
import { startSignedIn } from './startSignedIn';

// A day of the filters begins at midnight UTC.
journey.use({ timezoneId: 'UTC' });

/**
 * In latin1 each byte becomes one character, so a binary file can be searched without decoding
 * errors.
 */
const toText = async (file: Download) => readFile(await file.path(), 'latin1');

journey('an invoice’s details are shown, and its file is saved', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  const order = `${backend.url}/u/profile/order/list/order/show/${ORDER_NUMBERS.inManyBoxes}/`;
  await page.goto(`/?link=${encodeURIComponent(order)}`);
  await page.getByRole('tab', { name: 'Documents' }).tap();

  // The second button, as the draft comes first in the list. The locator is used again below,
  // after the failed try.
  const download = button(page, 'Download').nth(1);
  await backend.misbehave({ path: '/render-post-template', status: 500, times: 1 });
  await download.tap();
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
  await button(page, 'OK').tap();

  // The newest invoice is a draft, which has no number yet.
  await button(page, 'View Details').first().tap();
  const sheet = page.getByRole('dialog', { name: 'Invoice' });
  await expect(sheet.getByText('18%')).toBeVisible();
  await button(page, 'CLOSE').tap();
  await expect(sheet).toBeHidden();

  const file = await saveFile(page, () => download.dblclick());
  expect(file.suggestedFilename()).toMatch(/^Tarvel_Invoice_INV-\d+\.pdf$/);
  // The `s` flag lets `.` cross line breaks between the file's header and the invoice's number.
  expect(await toText(file)).toMatch(/^%PDF-.*INVOICE INV-\d+/s);
});

journey('the documents of one day are found and exported', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, 'Documents').tap();

  // The response for the first tab arrives when another tab is open.
  await page.getByRole('tab', { name: 'Debit Notes' }).tap();
  await expect(page.getByText('Debit note #').first()).toBeVisible();
  // Set before the tab is opened and for one request, so that the next tab's own answer isn't
  // held.
  await backend.misbehave({ path: '/documents/grid', isHeld: true, times: 1 });
  await page.getByRole('tab', { name: 'All Documents' }).tap();
  await page.getByRole('tab', { name: 'Credit Notes' }).tap();
  await expect(page.getByText('Credit note #').first()).toBeVisible();
  await backend.behave();
  await expect(page.getByText('Invoice #')).toBeHidden();
  await page.getByRole('tab', { name: 'Invoices' }).tap();

  await button(page, 'FILTERS').tap();
  // The day in UTC, like the browser's time zone above; the local day could differ around
  // midnight.
  const today = new Date().toISOString().slice(0, 10);
  await page.evaluate((day) => standIns?.setDay(day), today);
  await button(page, 'From date').tap();
  await button(page, 'To date').tap();
  await expect(button(page, `To date ${today}`)).toBeVisible();
  await button(page, 'APPLY').tap();
  // Drafts are always of today.
  await expect(page.getByText('Invoice #')).toHaveCount(2);

  const file = await saveFile(page, () => button(page, 'EXPORT').tap());
  expect(file.suggestedFilename()).toMatch(/_invoice\.xlsx$/);
  expect((await toText(file)).match(/>invoice</g)).toHaveLength(2);

  await button(page, 'FILTERS').tap();
  await button(page, 'RESET').tap();
  // A fourth invoice can only show once the filter, which left two, is gone.
  await expect(page.getByText('Invoice #').nth(3)).toBeVisible();
  await page.mouse.move(200, 500);
  // Scrolls again on each try, until the third page is requested.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    const pages = await backend.requests('/documents/grid');
    expect(pages.some(({ body }) => body.includes('"page":3'))).toBe(true);
  }).toPass();
});
