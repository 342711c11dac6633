/*
 * Tests one path: a sign-in by password makes a later sign-in by fingerprint possible. After
 * signing out, the test lets the fingerprint fail in two ways, first at the sensor and then at the
 * connection, before it succeeds. Both failures show the same message, so the first one has to be
 * gone before the second is provoked.
 */
import type { Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { button, tapUntil } from './controls';
import { expect, journey } from './journey';
import { disconnect, expectSignedIn, passwordField, enterUsername } from './signInSteps';
import { startAsGuest } from './startAsGuest';

/**
 * Changes the sensor's answer while the app runs; the setting at the start gives only the first
 * answer.
 */
const setBiometrics = (page: Page, biometrics: 'accepted' | 'refused') =>
  page.evaluate((next) => globalThis.standIns?.setBiometrics(next), biometrics);

journey('after a sign-in by password, a fingerprint signs in', async ({ page }) => {
  await startAsGuest(page, { settings: { biometrics: 'accepted' } });
  await page.goto('/');
  await enterUsername(page, EMAILS.plain);
  // The sensor would accept, but nobody has signed in on this device yet, so the button isn't
  // offered.
  await expect(button(page, 'Sign in with biometrics')).toBeHidden();
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Next time you can use Biometrics to sign in!')).toBeVisible();

  await button(page, 'Menu').tap();
  await button(page, 'Logout').tap();
  await button(page, 'Sign in').tap();
  const fingerprint = button(page, 'Sign in with biometrics');
  await setBiometrics(page, 'refused');
  await fingerprint.tap();
  const refusal = page.getByText('Authentication failed. Please try again');
  await expect(refusal).toBeVisible();
  await refusal.tap();
  // If the old message were still there, the wait for the next refusal would be over at once.
  await expect(refusal).toBeHidden();

  await setBiometrics(page, 'accepted');
  // The sensor now accepts, but the login request that follows is aborted.
  const connect = await disconnect(page, '/customer/credentials/login');
  await tapUntil(fingerprint, refusal);
  await connect();
  await tapUntil(fingerprint, button(page, /^Garage/));
  await expectSignedIn(page);
});
