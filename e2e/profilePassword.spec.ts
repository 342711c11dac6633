/*
 * Checks the ways to set a new password: with the current one, with a link by e-mail, with Google,
 * and from a reset or sign-in link. Journeys move the backend's time forward to make a sign-in or
 * a link old, and then type the new password twice. `openLastLink` hands the newest link to the
 * running app, so a message must have been sent before. Where `canSignIn` is used, the backend
 * itself confirms which password works, apart from what the page says.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { button, tapUntil } from './controls';
import { expect, journey } from './journey';
import { requestIdentity } from './signInSteps';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

/**
 * In seconds, as `passTime` takes them: 48 hours are 172800.
 */
const HOUR = 3600;
const CHANGED = 'Password was successfully changed!';

const newPassword = (page: Page) => page.getByPlaceholder('Enter New Password');
const repeatedPassword = (page: Page) => page.getByPlaceholder('Confirm New Password');

/**
 * `fill` leaves the focus in the second field, so Enter submits the form from there.
 */
async function typeNewPassword(page: Page, password: string) {
  await newPassword(page).fill(password);
  await repeatedPassword(page).fill(password);
  await page.keyboard.press('Enter');
}

/**
 * Asks the backend directly, so the session in the app plays no part. A refused sign-in gives
 * `false`.
 */
const canSignIn = async (backend: BackendControl, email: string, password: string) =>
  (
    await requestIdentity(backend, 'sign-in', {
      credential: { providerId: 'password', email, password },
    })
  ).ok;

/**
 * The link goes to the app that is already open, without loading the page again. That keeps a
 * password typed earlier, which the journey with the forgotten password depends on.
 */
const openLastLink = async (page: Page, backend: BackendControl, email: string) => {
  const link = (await backend.messages(email)).at(-1)?.link ?? '';
  await page.evaluate((url) => globalThis.standIns?.openLink(url), link);
};

/**
 * Signs in the default customer, whose address is `EMAILS.plain`; the checks with `canSignIn` rely
 * on that.
 */
async function openPasswordPage(page: Page, backend: BackendControl) {
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, 'Profile').tap();
  await button(page, 'CHANGE PASSWORD').tap();
}

journey('long after the sign-in, a new password needs the old one', async ({ page, backend }) => {
  await openPasswordPage(page, backend);
  // Five characters, one fewer than required. The message appears without Enter.
  await newPassword(page).fill('short');
  await expect(page.getByText('Please enter at least 6 characters')).toBeVisible();
  await newPassword(page).fill('another-one');
  await repeatedPassword(page).fill('another-two');
  await expect(page.getByText('Passwords do not match')).toBeVisible();

  // Makes the sign-in an hour old before the form is sent, which brings up the question for the
  // current password.
  await backend.passTime(HOUR);
  await typeNewPassword(page, 'another-one');
  const current = page.getByPlaceholder('Enter Current Password');
  await current.fill('forgotten');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Invalid password')).toBeVisible();
  await current.fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(page.getByText(CHANGED)).toBeVisible();
  await expect(newPassword(page)).toBeHidden();
  expect(await canSignIn(backend, EMAILS.plain, 'another-one')).toBe(true);
});

journey('to change a forgotten password, a link by e-mail is enough', async ({ page, backend }) => {
  await openPasswordPage(page, backend);
  await backend.passTime(HOUR);
  await typeNewPassword(page, 'another-one');
  await page.getByPlaceholder('Enter Current Password').fill('forgotten');
  await page.keyboard.press('Enter');

  // The first request for a link fails. The button has to remain usable, because the second
  // request is made from the same place.
  await backend.misbehave({ path: '/send-sign-in-link', status: 500, times: 1 });
  await button(page, 'Forgot password?').tap();
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
  const isSent = page.getByText(/^A one-time link was sent to your email/);
  await tapUntil(button(page, 'Forgot password?'), isSent);

  // The link saves the new password that was typed before.
  await openLastLink(page, backend, EMAILS.plain);
  await expect(page.getByText(CHANGED)).toBeVisible();
  await expect(newPassword(page)).toBeHidden();
  expect(await canSignIn(backend, EMAILS.plain, 'another-one')).toBe(true);
});

journey('to change the password, a sign-in with Google is enough', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, 'Profile').tap();
  await page.evaluate(() => {
    globalThis.standIns?.setPerson('google', { id: 'g-9', email: 'asha@gmail.test', name: 'Asha' });
  });
  // Google is connected while the sign-in is still recent. After the hour has passed, the same
  // person can confirm the change instead of the current password.
  await button(page, 'Connect Google').tap();
  await expect(button(page, 'Disconnect Google')).toBeVisible();
  await button(page, 'CHANGE PASSWORD').tap();
  await backend.passTime(HOUR);
  await typeNewPassword(page, 'another-one');
  await expect(page.getByText('Or authorize with one of available methods')).toBeVisible();
  await button(page, 'Sign in with Google').tap();
  await expect(page.getByText(CHANGED)).toBeVisible();
});

journey('a reset link changes only the password of its own account', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  // Wait until the app is running for the signed-in customer, because the link is then opened
  // inside it.
  await expect(button(page, /^Garage/)).toBeVisible();
  // The link is for a different customer from the one signed in. The last two checks show that the
  // new password went to the owner of the link, and that the other account kept its own.
  await requestIdentity(backend, 'send-password-reset', { email: EMAILS.newcomer });
  await openLastLink(page, backend, EMAILS.newcomer);
  await typeNewPassword(page, 'another-one');
  await expect(page.getByText(CHANGED)).toBeVisible();
  expect(await canSignIn(backend, EMAILS.newcomer, 'another-one')).toBe(true);
  expect(await canSignIn(backend, EMAILS.plain, PASSWORD)).toBe(true);
});

journey('an expired sign-in link can be sent again', async ({ page, backend }) => {
  await startAsGuest(page);
  await page.goto('/');
  await expect(button(page, 'Sign in')).toBeVisible();
  const email = 'asha+parts@tarvel.test';
  // The account is made directly on the backend, so the app remains signed out.
  await requestIdentity(backend, 'sign-up', { email, password: PASSWORD });
  // The plus sign of the address stands unencoded in this query, where form decoding would read it
  // as a space. The e-mail field checked below must still show the plus.
  const url = `${backend.url}/u/change-password?email=${email}`;
  await requestIdentity(backend, 'send-sign-in-link', { email, url });
  // Two days are enough for the link to expire before it is opened.
  await backend.passTime(48 * HOUR);
  await openLastLink(page, backend, email);
  await expect(page.getByText(/^The sign in link is expired/)).toBeVisible();
  await expect(page.getByPlaceholder('Email')).toHaveValue(email);

  await button(page, 'RESEND SIGN IN LINK').tap();
  await expect(page.getByText(/^A one-time sign in link was sent to your email/)).toBeVisible();
  await openLastLink(page, backend, email);
  // The app asks for the e-mail address: the one in the link was chosen by whoever requested the first link.
  const question = page.getByRole('dialog', { name: 'Confirm Your Email' });
  await question.getByPlaceholder('Email').fill(email);
  await page.keyboard.press('Enter');
  // Enter confirms the address. The password fields are filled only after the dialog has closed,
  // so that typing can't end up behind it.
  await expect(question).toBeHidden();
  await typeNewPassword(page, 'another-one');
  await expect(page.getByText(CHANGED)).toBeVisible();
});
