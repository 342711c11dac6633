/*
 * Tests signing in by phone number: a code that is wrong, expired and sent again, a wait after too
 * many codes, and a number that no account has. The codes are read from the messages that the
 * backend recorded for PHONE. Two tests install a controllable clock before the first page load,
 * so that minutes of waiting pass at once; they depend on that order, because the app's timers
 * have to use this clock from the start.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { PASSWORD } from '../backend/seeds/customers';
import { button } from './controls';
import { expect, journey } from './journey';
import {
  disconnect,
  expectSignedIn,
  passwordField,
  enterUsername,
  usernameField,
} from './signInSteps';
import { startAsGuest } from './startAsGuest';

/** The phone number of the account `EMAILS.plain`. */
const PHONE = '+919847012345';

const codeField = (page: Page) => page.getByLabel('One-time code');
/**
 * Lists the codes in the order in which they were sent; a message without a code gives an empty
 * string.
 */
const sentCodes = async (backend: BackendControl) =>
  (await backend.messages(PHONE)).map(({ code }) => code ?? '');
/**
 * Gives six digits that surely differ from the code: "000000" gives "111111", and any other code
 * gives "000000".
 */
const otherThan = (code = '') => (code === '000000' ? '111111' : '000000');

journey('a phone number signs in with a code', async ({ page, backend }) => {
  await page.clock.install();
  await startAsGuest(page);
  await page.goto('/');
  const connect = await disconnect(page, '/identity/send-phone-code');
  // The number is typed with a space and without the country code. The field later shows it in
  // full, as in PHONE.
  await enterUsername(page, '98470 12345');
  await expect(page.getByText('Please check your internet connection')).toBeVisible();
  await connect();
  // The number is still in the field, so a second try needs no typing.
  await button(page, 'CONTINUE').tap();
  await expect(codeField(page)).toBeFocused();
  await expect(usernameField(page)).toHaveValue(PHONE);

  const [first] = await sentCodes(backend);
  // No Enter follows: the sixth digit submits the code.
  await page.keyboard.type(otherThan(first));
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  // Jumps by 3 minutes and 5 seconds, which is past the code's lifetime.
  await page.clock.fastForward('03:05');
  await expect(page.getByText('Your OTP code has expired. Please resend OTP')).toBeVisible();
  await expect(codeField(page)).toBeHidden();

  await button(page, 'RESEND OTP').tap();
  await expect(codeField(page)).toBeFocused();
  await expect(button(page, 'RESEND OTP')).toBeDisabled();
  // A new code can't be requested right after the last one; 45 seconds later the button works
  // again.
  await page.clock.fastForward('00:45');
  await expect(button(page, 'RESEND OTP')).toBeEnabled();
  // Skips the first code, which has expired, and takes the one that was sent again.
  const [, second = ''] = await sentCodes(backend);
  await page.keyboard.type(second);
  await expectSignedIn(page);
});

journey('the wait after too many codes goes on after a restart', async ({ page, backend }) => {
  await page.clock.install();
  await startAsGuest(page);
  await page.goto('/');
  await enterUsername(page, PHONE);
  // Each sign-in now fails with this error, so a single code is enough to start the wait.
  await backend.misbehave({
    path: '/identity/sign-in',
    status: 400,
    body: { name: 'auth/quota-exceeded' },
  });
  await codeField(page).fill('123456');
  await expect(page.getByText(/^You've exceeded the maximum number of attempts/)).toBeVisible();
  // The countdown may already have moved on by a second, from 15:00 to 14:59.
  await expect(page.getByText(/^Please try again in 1[45]:/)).toBeVisible();

  // The backend answers normally again, so the wait that shows after the reload is one that the
  // app has kept.
  await backend.behave();
  await page.clock.fastForward('05:00');
  await page.reload();
  await enterUsername(page, PHONE);
  // Of 15 minutes, 5 have passed. A countdown that began anew would show 15 or 14 minutes.
  await expect(page.getByText(/^Please try again in (10:00|9:)/)).toBeVisible();
  await page.clock.fastForward('10:00');
  await expect(page.getByText(/^Please try again in/)).toBeHidden();
  await expect(page.getByText(/^OTP will be disabled in/)).toBeVisible();
});

journey('an unknown phone number is saved with the new account', async ({ page, backend }) => {
  await startAsGuest(page);
  await page.goto('/');
  await enterUsername(page, '9000000077');
  await expect(page.getByText(/^\+919000000077 is not a verified number/)).toBeVisible();
  await expect(usernameField(page)).toBeFocused();

  // The keys go to whatever has the focus, which is why the focus is checked first.
  await page.keyboard.type('new.customer@tarvel.test');
  await page.keyboard.press('Enter');
  await expect(page.getByText(/^This email is not registered with us yet/)).toBeVisible();
  await passwordField(page).fill(PASSWORD);
  const repeated = page.getByPlaceholder('Verify password');
  // This differs from the password only if PASSWORD contains a lower-case letter.
  await repeated.fill(PASSWORD.toUpperCase());
  await button(page, 'CONTINUE').tap();
  await expect(page.getByText('Passwords do not match')).toBeVisible();
  await repeated.fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expectSignedIn(page);
  // The profile may be saved after the screen has closed, hence the poll. One request's body has
  // to equal this text exactly, with the number as it was typed, without +91.
  await expect
    .poll(async () => (await backend.requests('/customer/profile')).map(({ body }) => body))
    .toContain('{"phone":"9000000077"}');
});
