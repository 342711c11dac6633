import type { Locator, Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { button } from './controls';
import { expect, journey } from './journey';
import { disconnect, passwordField, usernameField } from './signInSteps';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

const site = (page: Page) => page.frameLocator('iframe');

/**
 * Taps a link within the iframe. For a moment, an overlay blocks all taps on a screen that has just come
 * back. Playwright doesn't see the overlay from within the iframe, so wait for its end.
 */
async function tapWithin(page: Page, link: Locator) {
  await expect(page.getByTestId('tap-guard')).toHaveCount(0);
  await link.tap();
}

async function follow(page: Page, link: string) {
  // After a tap on the menu, the page and its iframe ignore taps until a double tap would be over.
  const getTouched = () => page.evaluate(() => document.elementFromPoint(200, 400)?.tagName);
  await expect.poll(getTouched).toBe('IFRAME');
  await tapWithin(page, site(page).getByRole('link', { name: link }).first());
}

const heading = (page: Page, name: string | RegExp) => site(page).getByRole('heading', { name });

const openedOutside = (page: Page) =>
  page.evaluate(() => standIns?.recorder.calls('links', 'open').map(([url]) => url));

/** Opens the makers' catalogue at the customer's car. */
async function openOemCatalogue(page: Page) {
  await button(page, 'Garage').tap();
  await button(page, /^Open OEM catalog/).tap();
  await expect(page.getByRole('dialog')).toBeHidden();
}

async function openHelpDesk(page: Page) {
  await button(page, 'Menu').tap();
  await button(page, 'Legal & Others').tap();
  await button(page, 'FAQs').tap();
}

journey('a part of the makers’ catalogue opens in the app', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await openOemCatalogue(page);
  await follow(page, 'Brakes');
  await expect(heading(page, 'Alto I: brakes')).toBeVisible();
  const requests = await backend.requests('/sites/oem.tarvel.example/');
  expect(requests.map(({ headers }) => headers['client-app'])).toEqual(['tarvel', 'tarvel']);

  const part = site(page).getByRole('link', { name: 'Buy Front Brake Pad Set' }).first();
  await part.dblclick();
  await expect(button(page, 'BUY NOW').last()).toBeVisible();
  await expect(page.getByText('Redirecting...')).toBeHidden();
  await button(page, 'Back').tap();
  const number = site(page).getByRole('link').first();
  const searchQuery = await number.innerText();
  await tapWithin(page, number);
  await expect
    .poll(() => backend.requests(`searchQuery=${searchQuery}`).then((found) => found.length))
    .toBeGreaterThan(0);
});

journey('Back leads through the site’s pages, then closes the site', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await openOemCatalogue(page);
  await follow(page, 'Engine');
  await expect(heading(page, 'Alto I: engine')).toBeVisible();
  await button(page, 'Back').tap();

  const reconnect = await disconnect(page, '/body/');
  await follow(page, 'Body');
  await expect(page.getByText(/^This service is currently not available/)).toBeVisible();
  await reconnect();
  await button(page, 'TRY AGAIN').tap();
  await expect(heading(page, 'Alto I: body')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(heading(page, 'Original parts for Alto I')).toBeVisible();
  await button(page, 'Back').tap();
  await expect(button(page, 'Home')).toBeVisible();
  await expect(page.locator('iframe')).toBeHidden();
});

journey('the help desk’s links open in the app and outside', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  await openHelpDesk(page);
  await follow(page, 'Return policy');
  await expect(page.getByRole('heading', { name: /Return/ })).toBeVisible();
  await button(page, 'Close').tap();
  await follow(page, 'Contacts');
  await expect(page.getByRole('heading', { name: 'Help & Support' })).toBeVisible();
  await button(page, 'Close').tap();
  await follow(page, 'LinkedIn');
  await follow(page, 'Write to us');
  await expect
    .poll(() => openedOutside(page))
    .toEqual(['https://www.linkedin.com/company/tarvel-example', 'mailto:support@tarvel.example']);

  await follow(page, 'To the shop');
  await expect(page.locator('iframe')).toBeHidden();
});

journey('only the help desk receives the customer’s token', async ({ page, backend }) => {
  const printed: string[] = [];
  page.on('console', (message) => printed.push(message.text()));
  await startSignedIn(page, backend);
  await page.goto('/');
  await openHelpDesk(page);
  await follow(page, 'My tickets');
  await expect(heading(page, 'Tickets of Asha')).toBeVisible();

  const visits = await backend.requests('/sites/');
  const [, token = ''] = /token=([^&]+)/.exec(visits[0]?.path ?? '') ?? [];
  expect(token).not.toBe('');
  const visitsWithToken = visits.filter((visit) => JSON.stringify(visit).includes(token));
  expect(visitsWithToken).toEqual([visits[0]]);
  expect(visits[0]?.path).toContain('/sites/help.tarvel.example/');
  expect(await page.evaluate((secret) => standIns?.recorder.hasReceived(secret), token)).toBe(
    false,
  );
  expect(printed.join()).not.toContain(token);

  await button(page, 'Menu').tap();
  await button(page, 'Logout').tap();
  await expect(page.locator('iframe')).toBeHidden();
  await page.evaluate(() => standIns?.openLink('https://help.tarvel.example/'));
  await site(page).getByRole('link', { name: 'Sign in' }).dblclick();
  await usernameField(page).fill(EMAILS.business);
  await page.keyboard.press('Enter');
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await follow(page, 'My tickets');
  await expect(heading(page, 'Tickets of Vikram')).toBeVisible();
});

journey('a help desk that keeps rejecting the sign-in is closed', async ({ page, backend }) => {
  await page.route('**/firebase_auth/**', async (route) => {
    const headers = { 'Web-View-Location': 'https://help.tarvel.example/web/login' };
    await route.fulfill({ headers });
  });
  let attempts = 0;
  page.on('request', (request) => (attempts += request.url().includes('firebase_auth') ? 1 : 0));
  await startSignedIn(page, backend);
  await page.goto('/');
  await openHelpDesk(page);
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
  await expect(button(page, 'Home')).toBeVisible();
  await expect(page.locator('iframe')).toBeHidden();
  expect(attempts).toBe(2);
});
