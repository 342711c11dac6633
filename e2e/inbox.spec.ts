/*
 * Follows the notification list through reading, filtering and a change of customer. The first
 * journey checks that reading clears the count, the second that messages, wishlist marks and
 * screens of one customer don't reach the next.
 */
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { button, goBackAgain } from './controls';
import { expect, journey } from './journey';
import { expectSignedIn, passwordField, enterUsername } from './signInSteps';
import { startSignedIn } from './startSignedIn';
import { heading, makeWishlist, openWishlist } from './wishlistSteps';

journey('messages are counted until read, and open their screens', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Notifications, 2').tap();
  await expect(page.getByRole('link')).toHaveCount(4);
  // Opening the list is enough to drop the count from the button's name, without tapping a
  // message.
  await expect(button(page, 'Notifications')).toBeVisible();

  await page.getByRole('tab', { name: 'Orders' }).tap();
  await expect(page.getByText('Monsoon offers are here')).toBeHidden();
  await page.getByText('Your order is on its way').tap();
  await expect(page.getByRole('heading', { name: 'Orders' })).toBeVisible();
  // The count must stay away after a reload, so the read state can't live in memory alone.
  await page.reload();
  await expect(button(page, 'Notifications')).toBeVisible();
});

journey('the next customer sees no messages of the previous one', async ({ page, backend }) => {
  const { ordinary } = seedIds.parts;
  // Prepared through the backend before the sign-in, so the part is already in a wishlist when its
  // screen is opened.
  const id = await makeWishlist(backend, EMAILS.plain, 'Brakes', [ordinary]);
  await startSignedIn(page, backend);
  await openWishlist(page, backend, id);
  await page.getByText('Front Brake Pad Set').tap();
  await expect(page.getByText('ADDED TO WISHLIST')).toBeVisible();
  await button(page, /^Notifications/).tap();
  const message = page.getByText('Monsoon offers are here');
  await expect(message).toBeVisible();

  await button(page, 'Menu').tap();
  await button(page, 'Logout').tap();
  await expect(button(page, 'Sign in')).toBeVisible();
  await expect(message).toBeHidden();
  // The part's screen lies below the messages, and it must forget its wishlist mark on logout too.
  await expect(page.getByText('ADD TO WISHLIST')).toBeVisible();

  // Holding the profile's answer creates a gap after the login in which the app doesn't yet know
  // the new customer. Messages must stay hidden during that gap.
  await backend.misbehave({ path: '/customer/profile', isHeld: true });
  await enterUsername(page, EMAILS.business);
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(page.getByText('You have been successfully logged in')).toBeVisible();
  await button(page, /^Notifications/).tap();
  await expect(message).toBeHidden();
  await backend.behave();
  // Releasing the answer brings the message back, which shows that the earlier absence was due to
  // the pending profile and not to an empty list.
  await expect(message).toBeVisible();
  await button(page, 'Back').tap();
  await expectSignedIn(page);
  await goBackAgain(page);
  // Going further back must end at Home, not at the wishlist that the previous customer had
  // opened.
  await expect(heading(page, 'Brakes')).toBeHidden();
  await expect(button(page, 'Home')).toBeVisible();
});
