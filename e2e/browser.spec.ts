import type { Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { expect, journey } from './journey';
import { button, passwordField, startAsGuest, usernameField } from './signInSteps';
import { startSignedIn } from './startSignedIn';

const site = (page: Page) => page.frameLocator('iframe');
const follow = (page: Page, link: string) =>
  site(page).getByRole('link', { name: link }).first().tap();
const heading = (page: Page, name: string | RegExp) => site(page).getByRole('heading', { name });

const openedOutside = (page: Page) =>
  page.evaluate(() => standIns?.recorder.calls('links', 'open').map(([url]) => url));

/** Opens the makers' catalogue at the customer's car. */
async function openOemCatalogue(page: Page) {
  await button(page, 'Garage').tap();
  await button(page, 'OEM CATALOG').tap();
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

  await follow(page, 'Buy Front Brake Pad Set');
  await expect(button(page, 'BUY NOW').last()).toBeVisible();
  await expect(page.getByText('Redirecting...')).toBeHidden();
  await button(page, 'Back').tap();
  const number = site(page).getByRole('link').first();
  const searchQuery = await number.innerText();
  await number.tap();
  await expect
    .poll(() => backend.requests(`searchQuery=${searchQuery}`).then((found) => found.length))
    .toBeGreaterThan(0);

  const asked = await backend.requests('/sites/oem.tarvel.example/');
  expect(asked.map(({ headers }) => headers['client-app'])).toEqual(asked.map(() => 'tarvel'));
});

journey('the way back leads through the pages first', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await openOemCatalogue(page);
  await follow(page, 'Engine');
  await expect(heading(page, 'Alto I: engine')).toBeVisible();
  await button(page, 'Back').tap();
  await follow(page, 'Body');
  await expect(heading(page, 'Alto I: body')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(heading(page, 'Original parts for Alto I')).toBeVisible();
  await button(page, 'Back').tap();
  await expect(button(page, 'Home')).toBeVisible();
  await expect(page.locator('iframe')).toBeHidden();
});

journey('a guest reads the help desk, and signs in from there', async ({ page }) => {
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

  await follow(page, 'Sign in');
  await usernameField(page).fill(EMAILS.plain);
  await page.keyboard.press('Enter');
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await follow(page, 'My tickets');
  await expect(heading(page, 'Tickets of Asha')).toBeVisible();
  await follow(page, 'Help centre');
  await follow(page, 'To the shop');
  await expect(page.locator('iframe')).toBeHidden();
});

journey('a help desk that refuses the customer asks only so often', async ({ page, backend }) => {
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
