/*
 * Checks what customers can change in their profile: name, phone number, sign-in methods,
 * notification preferences and the account itself. `openProfile` signs in the given customer and
 * walks through the menu to the profile, where each journey begins. Journeys check what the page
 * shows and, where it matters that nothing extra was sent, the requests the backend received.
 * Failures are set with `times: 1`, so that a second try succeeds.
 */
import type { Locator, Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import type { StandInSettings } from '../src/platform/standIns.web';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

/**
 * Settings passed by a caller replace the default as a whole: a journey that gives only
 * `permissions` no longer has `biometrics: 'missing'`.
 */
async function openProfile(
  page: Page,
  backend: BackendControl,
  email: string,
  settings: StandInSettings = { biometrics: 'missing' },
) {
  // The function runs in the browser and can't see variables of this module, so the settings
  // travel as an argument. It has to be added before the app is loaded, because init scripts don't
  // affect a document that is already open.
  await page.addInitScript((standInSettings) => {
    globalThis.standInSettings = standInSettings;
  }, settings);
  await startSignedIn(page, backend, email);
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, 'Profile').tap();
}

journey('a corrected name is saved, and shown in the menu', async ({ page, backend }) => {
  await openProfile(page, backend, EMAILS.plain);
  const firstName = page.getByPlaceholder('First Name');
  await expect(firstName).toHaveValue('Asha');
  await firstName.fill('Asha-2');
  await expect(page.getByText(/^Please enter Latin letters/)).toBeVisible();
  // The name is invalid, so this tap must not send anything. The comparison of the requests below
  // proves it.
  await button(page, 'SAVE').tap();
  // Spaces at the ends are dropped and the double one becomes single: the saved name is `Asha
  // Lakshmi`.
  await firstName.fill(' Asha  Lakshmi ');
  // Opening another screen refetches the profile, which mustn't overwrite the typed name.
  await button(page, 'CHANGE PASSWORD').tap();
  await button(page, 'Close').tap();
  await tapUntil(button(page, 'SAVE'), page.getByText('Profile info was saved'));
  // Requests without a body, such as reads of the profile, are filtered out. Exactly one change
  // may remain, and its text is compared as it was sent, so the order of the keys counts too.
  const changes = (await backend.requests('/customer/profile')).map(({ body }) => body);
  expect(changes.filter(Boolean)).toEqual(['{"first_name":"Asha Lakshmi","last_name":"Nair"}']);
  await button(page, 'Menu').tap();
  await expect(button(page, 'Asha Lakshmi Nair')).toBeVisible();
});

journey('a new phone number is verified by a code, and unlinked', async ({ page, backend }) => {
  await openProfile(page, backend, EMAILS.withNineCars);
  const phone = page.getByPlaceholder('Phone');
  // Each outcome of "VERIFY" is a different element, so the caller passes the one that shows that
  // the tap has worked.
  const verify = (effect: Locator) => tapUntil(button(page, 'VERIFY'), effect);
  await phone.fill('5551234567');
  await verify(page.getByText('Please enter valid phone number.'));
  // This number belongs to another account.
  await phone.fill('9847012345');
  await verify(page.getByText(/^This number is already connected to another/));

  await phone.fill('9000000088');
  const code = page.getByLabel('One-time code');
  await verify(code);
  await expect(button(page, 'RESEND OTP')).toBeDisabled();
  // The number is typed with ten digits, but its messages are found under the form with +91.
  const [sent] = await backend.messages('+919000000088');
  // Picks a code that is certain to be wrong: 000000, or 111111 if 000000 happens to be the one
  // sent.
  await code.fill(sent?.code === '000000' ? '111111' : '000000');
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  // Sending a code disables this button for a while, so its disabled state is the sign that the
  // tap was accepted.
  await tapUntil(
    button(page, 'RESEND OTP'),
    button(page, 'RESEND OTP').and(page.locator(':disabled')),
  );
  await expect(code).toHaveValue('');
  // Two codes have been sent by now, and `at(-1)` takes the newer one.
  await code.fill((await backend.messages('+919000000088')).at(-1)?.code ?? '');
  await expect(page.getByText(/^Your phone number was verified successfully/)).toBeVisible();
  await expect(button(page, 'VERIFY')).toBeHidden();

  await button(page, 'Unlink phone number').tap();
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText('Unverified phone number')).toBeVisible();
  // Unlinking takes away the verification but leaves the number in the field.
  await expect(phone).toHaveValue('9000000088');
});

journey('a first phone number needs no code', async ({ page, backend }) => {
  await openProfile(page, backend, EMAILS.newcomer);
  await page.getByPlaceholder('Phone').fill('9000000099');
  await button(page, 'SAVE').last().tap();
  await expect(page.getByText('Profile info was saved')).toBeVisible();
  await expect(page.getByText('Unverified phone number')).toBeHidden();
  // Right after saving, the page doesn't call the number unverified. It does once the customer
  // returns from another screen, and then offers "VERIFY".
  await button(page, 'CHANGE PASSWORD').tap();
  await button(page, 'Close').tap();
  await expect(page.getByText('Unverified phone number')).toBeVisible();
  await expect(button(page, 'VERIFY')).toBeVisible();
});

journey('another way to sign in is added and taken away', async ({ page, backend }) => {
  await openProfile(page, backend, EMAILS.plain);
  await expect(button(page, 'Connect Google')).toBeVisible();
  // `standIns` lives in the page, so this runs there, after the app has shown its button. The
  // person has to be set before "Connect Google" is tapped.
  await page.evaluate(() => {
    globalThis.standIns?.setPerson('google', { id: 'g-9', email: 'asha@gmail.test', name: 'Asha' });
  });
  await button(page, 'Connect Google').tap();
  await expect(page.getByText('Sign in method connected')).toBeVisible();
  await tapUntil(button(page, 'Disconnect Google'), button(page, 'Connect Google'));
});

journey('notification preferences are saved, unless push is blocked', async ({ page, backend }) => {
  // Push is blocked on the device from the start, so the journey can choose it but not save it.
  await openProfile(page, backend, EMAILS.plain, { permissions: { notifications: 'blocked' } });
  const option = (name: string) => page.getByRole('checkbox', { name });
  const open = () => button(page, 'Notification preferences').tap();
  // Only the first opening fails. With no preferences loaded there is nothing to update, so the
  // button must stay disabled.
  await backend.misbehave({ path: '/profile/notification', status: 500, times: 1 });
  await open();
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
  await expect(button(page, 'UPDATE')).toBeDisabled();
  await button(page, 'CLOSE').tap();
  await expect(button(page, 'UPDATE')).toBeHidden();

  await open();
  await option('Subscribed to WhatsApp').tap();
  await option('Subscribed to Mobile Push Messages').tap();
  await expect(page.getByText(/is blocked on your device/)).toBeVisible();
  // The blocked push option holds up the whole form, including the valid WhatsApp choice. Clearing
  // it makes "UPDATE" usable again.
  await expect(button(page, 'UPDATE')).toBeDisabled();
  await option('Subscribed to Mobile Push Messages').tap();
  await button(page, 'UPDATE').tap();
  await expect(toast(page, 'Your notification preferences were updated')).toBeVisible();
  // Open the dialog again to see the saved choices instead of those just tapped.
  await open();
  await expect(option('Subscribed to WhatsApp')).toBeChecked();
  await expect(option('Subscribed to Mobile Push Messages')).not.toBeChecked();
});

journey('an account is removed after a confirmation', async ({ page, backend }) => {
  await openProfile(page, backend, EMAILS.plain);
  await button(page, 'Menu').tap();
  await button(page, 'Legal & Others').tap();
  await button(page, 'Remove Account').tap();
  await button(page, 'REMOVE ACCOUNT').tap();
  await button(page, 'CANCEL').tap();
  await expect(button(page, 'CONFIRM')).toBeHidden();
  // Checked after the question has closed and before any confirmation, so the empty list proves
  // that "CANCEL" sent nothing.
  expect(await backend.requests('/remove-account')).toEqual([]);

  await backend.misbehave({ path: '/remove-account', status: 500, times: 1 });
  await tapUntil(button(page, 'REMOVE ACCOUNT'), button(page, 'CONFIRM'));
  await button(page, 'CONFIRM').tap();
  await expect(toast(page, 'The test asked for it')).toBeVisible();
  await expect(button(page, 'CONFIRM')).toBeHidden();
  // The single failure is used up, so this confirmation removes the account, which also ends the
  // session.
  await tapUntil(button(page, 'REMOVE ACCOUNT'), button(page, 'CONFIRM'));
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText('You have been successfully logged out')).toBeVisible();
  await expect(button(page, 'Sign in')).toBeVisible();
});
