/*
 * Checks the support form and the help centre behind it, for a guest and for a signed-in customer.
 * Each journey prepares the storage and the backend's answers first, then opens the app and works
 * through the form. The app's own controls are found on the page, while the help centre and the
 * tickets are read through the iframe that shows them.
 */
import type { Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { EMAILS } from '../backend/seeds/customers';
import type { OrderListEntry } from '../src/api/records/orders';
import { openDeepLink } from './catalogueSteps';
import { button, choose, goBackAgain } from './controls';
import { expect, journey } from './journey';
import { searchBy } from './searchSteps';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

/**
 * In seconds, so the step of 3600 between orders is one hour. The order at index 199 is the last:
 * its number is 81001, and it is 199 hours old.
 */
const NOW = Date.now() / 1000;

/** The newest first. */
const ORDERS = Array.from({ length: 200 }, (_none, index): OrderListEntry => ({
  id: 1200 - index,
  order_number: String(81200 - index),
  status: 'Completed',
  paid: true,
  total: 125_000,
  need_pay_total: 0,
  createdat: NOW - index * 3600,
  event_history: [],
  items: [{ partId: 3001 + (index % 50) }],
}));

const thanks = (page: Page) => page.getByText('Thank you for your feedback.');
/**
 * Locators of the page don't look inside an iframe, so whatever the embedded site shows must be
 * sought through this one.
 */
const site = (page: Page) => page.frameLocator('iframe');

/** Dispatches a click, as the button would ignore a second tap within a second. */
const submit = (page: Page) => button(page, 'SUBMIT TICKET').dispatchEvent('click');

journey('a guest sends a question, and opens the help centre', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  // The search covers the case of an open overlay: Support is hidden until Close is tapped, and
  // the same holds later for the form and the help centre.
  await searchBy(page, 'Text');
  await expect(button(page, 'Support')).toBeHidden();
  await button(page, 'Close').tap();
  await button(page, 'Support').tap();
  await page.getByPlaceholder('Email').fill('ravi@tarvel.test');
  await choose(page, 'Question type', 'Help me find a part');
  // The email and the question type are filled in by now, so the message about a required field
  // can only come from the empty comment.
  await submit(page);
  await expect(page.getByText('This field is required')).toBeVisible();
  await page.getByPlaceholder('Comment').fill('Which oil does my Alto need?');
  await submit(page);
  await expect(thanks(page)).toBeVisible();
  await expect(button(page, 'Support')).toBeHidden();
  await page.getByRole('link', { name: 'Help centre' }).tap();
  await expect(site(page).getByRole('link', { name: 'Sign in' })).toBeVisible();
  await expect(button(page, 'Support')).toBeHidden();
  await button(page, 'Back').tap();
  await expect(page.getByRole('heading', { name: 'Help & Support' })).toBeVisible();
  await button(page, 'Close').tap();
  await expect(button(page, 'Support')).toBeVisible();
});

journey(
  'a half-written question about a missing part is kept while the help centre is open',
  async ({ page, backend }) => {
    await startAsGuest(page);
    await page.goto('/');
    await expect(button(page, 'Support')).toBeVisible();
    // With no parts in the answer, the brand's page offers the question form instead. The rule has
    // no `times`, so it goes on for the rest of the journey.
    await backend.misbehave({ path: '/catalog/part/list', body: { items: [], list: { size: 0 } } });
    await openDeepLink(page, backend, '/brands/39-city-auto-parts/');
    await page.getByPlaceholder('Comment').fill('Where do I get a clutch?');
    await page.getByRole('link', { name: 'Help centre' }).tap();
    await expect(site(page).getByRole('heading', { name: 'Help centre' })).toBeVisible();
    await button(page, 'Back').tap();
    await expect(page.getByPlaceholder('Comment')).toHaveValue('Where do I get a clutch?');
  },
);

journey('a customer sends a ticket with files, and finds it later', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  await backend.misbehave({ path: '/sales/order/list', body: { data: ORDERS, total: 200 } });
  await page.goto('/');
  await button(page, 'Support').tap();
  await choose(page, 'Question type', 'Where is my order');
  await page.getByRole('combobox', { name: 'Order number' }).tap();
  const wanted = page.getByRole('radio').filter({ hasText: '#81001' });
  // The wheel acts on whatever lies under the mouse, so the pointer has to be over the list first.
  // Order 81001 is the last of 200, and the turns are repeated until it shows up.
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(wanted).toBeVisible({ timeout: 300 });
  }).toPass();
  await wanted.tap();
  await expect(page.getByRole('combobox', { name: 'Order number' })).toContainText('#81001');

  // The wait starts before the tap, because a file chooser that opens before anyone listens would
  // be missed.
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'ATTACH FILES').tap();
  // The path is relative to the working directory, so the tests have to run from the project's
  // root.
  const photo = { mimeType: 'image/png', buffer: readFileSync('src/assets/icon.png') };
  await (
    await choosing
  ).setFiles([
    { ...photo, name: 'box.png' },
    { ...photo, name: 'label.png' },
    { mimeType: 'video/mp4', buffer: Buffer.from('film'), name: 'unpacking.mp4' },
  ]);
  await expect(button(page, 'Remove unpacking.mp4')).toBeVisible();
  await page.getByPlaceholder('Comment').fill('It has never come.');
  // Only the first attempt fails. The comment must survive it, as the second attempt sends the
  // form without filling it in again.
  await backend.misbehave({ path: '/create-ticket', status: 500, times: 1 });
  await submit(page);
  await expect(page.getByText('The test asked for it')).toBeVisible();
  await expect(page.getByPlaceholder('Comment')).toHaveValue('It has never come.');
  await submit(page);
  await expect(thanks(page)).toBeVisible();

  await page.getByRole('link', { name: 'My tickets' }).tap();
  await site(page).getByRole('link', { name: 'order_status' }).tap();
  await expect(site(page).getByText('3 attached files')).toBeVisible();
  // The first step back stays inside the embedded site and leaves the ticket. The next one returns
  // to the app's form, where the link to the help centre is.
  await button(page, 'Back').tap();
  await expect(site(page).getByText('3 attached files')).toBeHidden();
  await goBackAgain(page);
  await page.getByRole('link', { name: 'Help centre' }).tap();
  await expect(site(page).getByRole('link', { name: 'My tickets' })).toBeVisible();
});
