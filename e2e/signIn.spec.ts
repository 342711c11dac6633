/*
 * Tests signing in by e-mail address and password, and the two ways in which a link from an e-mail
 * leads to a new password. The shared steps enter the username and recognise a finished sign-in;
 * the messages that the backend recorded supply the links. A password can be entered only after
 * the username was accepted, so each test goes through enterUsername or opens a link. The link
 * tests end in chooseNewPassword, which also expects the customer to be signed in.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { button } from './controls';
import { expect, journey } from './journey';
import {
  requestIdentity,
  disconnect,
  expectSignedIn,
  passwordField,
  enterUsername,
  usernameField,
} from './signInSteps';
import { startAsGuest } from './startAsGuest';

journey('signing in merges the guest’s cart with the account’s', async ({ page, backend }) => {
  await startAsGuest(page);
  const kit = `${backend.url}/vehicles/maker-1/line-1/car-${seedIds.modifications.swift}/oem_kit/`;
  await page.goto(`/?link=${encodeURIComponent(kit)}`);
  await page.getByPlaceholder('Pincode').fill('682031');
  await page
    .getByRole('button', { name: /^Add .+ to cart$/ })
    .first()
    .tap();
  // The guest's cart has exactly one line before the sign-in, which the last check of this test
  // builds on.
  await expect(button(page, 'Cart, 1')).toBeVisible();

  await enterUsername(page, 'vikram.mehta');
  await expect(page.getByText('Please enter a valid phone number or email address')).toBeVisible();
  // The form itself refuses a text that is neither a phone number nor an e-mail address; the
  // backend isn't asked.
  expect(await backend.requests('/customer/exists/')).toEqual([]);
  // The spaces around the address are deliberate: the form has to accept it all the same.
  await usernameField(page).fill(` ${EMAILS.business} `);
  await page.keyboard.press('Enter');
  await expect(passwordField(page)).toBeFocused();

  // The password lacks its first character.
  await passwordField(page).fill(PASSWORD.slice(1));
  await button(page, 'CONTINUE').tap();
  await expect(page.getByText('Invalid password')).toBeVisible();
  // The wrong password stays in the field, so that it can be corrected.
  await passwordField(page).press('Home');
  // Home has put the cursor at the start, so the missing character completes the password: "bc"
  // with "a" typed in front gives "abc".
  await page.keyboard.type(PASSWORD.slice(0, 1));
  await page.keyboard.press('Enter');
  await expectSignedIn(page);
  await expect(page.getByText('ADDED TO CART')).toBeVisible();
  // The number includes the lines that the account's cart had before.
  await expect(button(page, /^Cart, ([2-9]|\d\d)$/)).toBeVisible();
});

journey('even the right password is refused after too many wrong ones', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  await enterUsername(page, EMAILS.plain);
  // The first attempt is aborted in the browser and never reaches the backend, so it doesn't count
  // as a wrong password there.
  const connect = await disconnect(page, '/identity/sign-in');
  await passwordField(page).fill('guess-1');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
  // A failed connection must not clear what was typed.
  await expect(passwordField(page)).toHaveValue('guess-1');
  await connect();

  for (const guess of ['guess-1', 'guess-2', 'guess-3', 'guess-4', 'guess-5']) {
    await passwordField(page).fill(guess);
    // The message of the previous round may still be showing, so the text alone wouldn't prove
    // that this guess was answered. The wait starts before the key press in order not to miss the
    // response.
    const response = page.waitForResponse('**/identity/sign-in');
    await page.keyboard.press('Enter');
    await response;
    await expect(page.getByText('Invalid password')).toBeVisible();
  }
  // Five wrong guesses have been answered by now; this sixth attempt is right and still refused.
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(page.getByText(/^We have detected too many requests/)).toBeVisible();
});

/**
 * Takes the link from the newest message to that address and hands it to the running app. The
 * message has to be there already, or the link is an empty string.
 */
const openLink = async (page: Page, backend: BackendControl, email: string) => {
  const link = (await backend.messages(email)).at(-1)?.link ?? '';
  // The function runs in the browser and can't see variables of the test, so the link goes in as
  // an argument.
  await page.evaluate((url) => globalThis.standIns?.openLink(url), link);
};

async function chooseNewPassword(page: Page) {
  await page.getByPlaceholder('Enter New Password').fill('remembered');
  await page.getByPlaceholder('Confirm New Password').fill('remembered');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Password was successfully changed!')).toBeVisible();
  await expectSignedIn(page);
}

journey('a forgotten password is replaced by way of an e-mail', async ({ page, backend }) => {
  await startAsGuest(page);
  await page.goto('/');
  await enterUsername(page, EMAILS.plain);
  await button(page, 'Forgot password?').tap();
  // The notice is awaited before the messages are read, since only then has the e-mail been sent.
  await expect(page.getByText(/^A one-time sign in link was sent to your email/)).toBeVisible();

  await openLink(page, backend, EMAILS.plain);
  await chooseNewPassword(page);
  await button(page, 'Menu').tap();
  await button(page, 'Logout').tap();
  // Signing out and in again proves that the backend has stored the new password.
  await enterUsername(page, EMAILS.plain);
  await passwordField(page).fill('remembered');
  await page.keyboard.press('Enter');
  await expectSignedIn(page);
});

journey(
  'a sign-in link that another device requested asks for its e-mail address',
  async ({ page, backend }) => {
    await startAsGuest(page);
    await page.goto('/');
    await expect(button(page, 'Sign in')).toBeVisible();
    // The request bypasses the page, so the app doesn't know which address asked for the link and
    // has to ask.
    await requestIdentity(backend, 'send-sign-in-link', {
      email: EMAILS.plain,
      url: `${backend.url}/u/change-password?email=${EMAILS.plain}`,
    });

    await openLink(page, backend, EMAILS.plain);
    const question = page.getByRole('dialog', { name: 'Confirm Your Email' });
    // A valid address, but not the one that the link was sent to. The dialog stays open and takes
    // a second try.
    await question.getByPlaceholder('Email').fill(EMAILS.newcomer);
    await question.getByRole('button', { name: 'SIGN IN' }).tap();
    await expect(question.getByText('The link was sent to another email')).toBeVisible();
    await question.getByPlaceholder('Email').fill(EMAILS.plain);
    await page.keyboard.press('Enter');
    await expect(question).toBeHidden();
    await chooseNewPassword(page);
  },
);
