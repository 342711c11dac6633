/*
 * Tests signing in with Google, Facebook and Apple, whose dialogs are replaced by standIns:
 * setPerson decides who, if anyone, signs in there. It has to be called before the provider's
 * button is tapped, and can be called again to change the outcome of the next tap. The tests cover
 * a closed dialog, a lost connection and an account without an e-mail address, and each ends with
 * a signed-in customer.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import type { SocialPerson, SocialProvider } from '../src/platform/standIns.web';
import { button, tapUntil } from './controls';
import { expect, journey } from './journey';
import { disconnect, expectSignedIn, enterUsername } from './signInSteps';
import { startAsGuest } from './startAsGuest';

const TAKEN = /^User with this email already exists/;

/** Sets who signs in at the provider's dialog; null closes the dialog. */
const setPerson = (page: Page, provider: SocialProvider, person: SocialPerson | null) =>
  page.evaluate(([name, next]) => globalThis.standIns?.setPerson(name, next), [
    provider,
    person,
  ] as const);

journey(
  'signing up with Google saves the phone number that was typed before',
  async ({ page, backend }) => {
    await startAsGuest(page);
    await page.goto('/');
    // No account has this number. The app has to remember it until the end of the test, through
    // two failed attempts.
    await enterUsername(page, '9000000077');
    await expect(page.getByText(/^\+919000000077 is not a verified number/)).toBeVisible();

    await setPerson(page, 'google', null);
    await button(page, 'Sign in with Google').tap();
    await expect(page.getByText('Please log in to your Google account first')).toBeVisible();

    await setPerson(page, 'google', { id: 'g-1', email: 'kiran@gmail.test', name: 'Kiran' });
    // Google's dialog now succeeds, but the request to the app's own backend is aborted.
    const connect = await disconnect(page, '/identity/sign-in');
    await tapUntil(button(page, 'Sign in with Google'), page.getByText(/^Something went wrong/));
    await connect();
    await tapUntil(button(page, 'Sign in with Google'), button(page, /^Garage/));
    await expectSignedIn(page);
    const changes = await backend.requests('/customer/profile');
    // The number typed at the start has been saved in the new customer's profile, although the
    // sign-in itself went through Google.
    expect(changes.map(({ body }) => body)).toContain('{"phone":"9000000077"}');
  },
);

journey('a Facebook account without an e-mail address has to enter one', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  await button(page, 'Sign in').tap();
  // The person has no e-mail address, which makes the app ask for one.
  await setPerson(page, 'facebook', { id: 'f-1', name: 'Kiran' });
  await button(page, 'Sign in with Facebook').tap();

  const question = page.getByRole('dialog', { name: 'Enter your Email' });
  const email = question.getByPlaceholder('Email');
  // This address belongs to an existing account, so it is refused and the dialog stays open for
  // another.
  await email.fill(EMAILS.plain);
  await page.keyboard.press('Enter');
  await expect(question.getByText(TAKEN)).toBeVisible();
  await email.fill('kiran@tarvel.test');
  await question.getByRole('button', { name: 'OK' }).tap();
  await expect(question).toBeHidden();
  await expectSignedIn(page);
});

journey('Apple’s button shows where the phone has Apple’s dialog', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  // The app has to be running before standIns can be called in the page.
  await expect(button(page, 'Sign in')).toBeVisible();
  // This is set before the sign-in screen opens, so that the screen finds Apple's dialog available
  // when it first shows.
  await page.evaluate(() => globalThis.standIns?.setAppleSignIn(true));
  await button(page, 'Sign in').tap();
  await setPerson(page, 'apple', null);
  await button(page, 'Sign in with Apple').tap();
  await expect(page.getByText('Please log in your Apple ID account first')).toBeVisible();
  await setPerson(page, 'apple', { id: 'a-1', email: 'kiran@tarvel.test', name: 'Kiran' });
  await tapUntil(button(page, 'Sign in with Apple'), button(page, /^Garage/));
  await expectSignedIn(page);
});
