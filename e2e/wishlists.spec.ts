/*
 * Checks wishlists as a whole: making, renaming and deleting them, the limit on their number, and
 * opening a list by its shared link as a guest, another customer or the owner. A list belongs to
 * the account whose email made it, so the journeys choose whether the visitor owns it by signing
 * in with the same email or another one. Failing or held requests are set up just before the
 * action they should disturb, since making a list in the backend uses the same paths.
 */
import type { Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { SHEET_CLOSING_MS } from '../src/config/waits';
import { openDeepLink } from './catalogueSteps';
import { requestAs } from './checkoutSteps';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { passwordField, usernameField } from './signInSteps';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';
import { heading, makeWishlist, openWishlist, readPartIds } from './wishlistSteps';

const { ordinary, withoutOffers, soldInFours } = seedIds.parts;

/**
 * The exact match keeps out longer placeholders such as "Search by Part Name".
 */
const nameField = (page: Page) => page.getByPlaceholder('Name', { exact: true });

journey('a list is made, renamed, made the default and deleted', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.withNineCars);
  await page.goto('/');
  await button(page, 'Wishlists').tap();
  await button(page, 'ADD WISHLIST NOW').tap();
  // The names go from a forbidden character to a trailing space, which is accepted. Then "brakes"
  // is refused beside "Brakes", so names that differ only in case count as equal.
  await nameField(page).fill('Brakes!');
  await button(page, 'Create').tap();
  await expect(page.getByText('Wishlist name is not valid.')).toBeVisible();
  await nameField(page).fill('Brakes ');
  await tapUntil(button(page, 'Create'), button(page, 'Edit Brakes'));

  await button(page, 'ADD NEW WISHLIST').tap();
  await nameField(page).fill('brakes');
  await button(page, 'Create').tap();
  await expect(page.getByText(/should not be empty or be equal to other/)).toBeVisible();
  await nameField(page).fill('Filters');
  await tapUntil(button(page, 'Create'), button(page, 'Edit Filters'));

  await button(page, 'Edit Brakes').tap();
  await nameField(page).fill('Brakes and tyres');
  await page.getByRole('switch', { name: 'Set As Default' }).tap();
  await button(page, 'Save').tap();
  await expect(button(page, 'Edit Brakes and tyres')).toBeVisible();
  // The default list can't be deleted.
  await expect(button(page, 'Delete Brakes and tyres')).toBeHidden();

  // The method limits the failure to deletions, and other requests for wishlists go on working.
  // The path ends before the id, so the test needn't know the id of the list.
  await backend.misbehave({ method: 'DELETE', path: '/crm/wishlist/', status: 500, times: 1 });
  await button(page, 'Delete Filters').tap();
  await button(page, 'DELETE').tap();
  await expect(toast(page, 'The test asked for it')).toBeVisible();
  // The failure closes the question, too, so the second attempt has to start again from the list's
  // own delete button.
  await expect(button(page, 'DELETE')).toBeHidden();
  await tapUntil(button(page, 'Delete Filters'), button(page, 'DELETE'));
  await button(page, 'DELETE').tap();
  await expect(toast(page, 'Wishlist was removed.')).toBeVisible();
  await expect(button(page, 'Edit Filters')).toBeHidden();
  await expect(button(page, 'Edit Brakes and tyres')).toBeVisible();
});

journey('a hundred lists are scrolled through, and no more are made', async ({ page, backend }) => {
  // The lists are made one after another, each request waiting for the one before, so their order
  // is that of their numbers.
  for (let count = 1; count <= 100; count++) {
    await requestAs(backend, EMAILS.withNineCars, '/crm/wishlist', { name: `Car ${count}` });
  }
  await startSignedIn(page, backend, EMAILS.withNineCars);
  await page.goto('/');
  await button(page, 'Wishlists').tap();
  await expect(button(page, 'Edit Car 1')).toBeVisible();
  // The pointer must be over the list for the wheel to scroll it. The turns are repeated until the
  // last list is within the viewport.
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(button(page, 'Edit Car 100')).toBeInViewport({ timeout: 100 });
  }).toPass();
  // With 100 lists in the account, the button answers with a message and not with the form for a
  // name.
  await button(page, 'ADD NEW WISHLIST').tap();
  await expect(toast(page, 'You can only create 100 wishlists')).toBeVisible();
});

journey('a shared list can be saved as the customer’s own', async ({ page, backend }) => {
  const partIds = [soldInFours, withoutOffers, ordinary];
  const id = await makeWishlist(backend, EMAILS.business, 'Fleet', partIds);
  await startAsGuest(page);
  await openWishlist(page, backend, id);
  await expect(page.getByText('You should be signed in to see this wishlist')).toBeVisible();
  // The app must ask the guest to sign in without having requested the list at all.
  expect(await backend.requests(`/crm/wishlist/${id}`)).toEqual([]);
  await button(page, 'SIGN IN').tap();
  await usernameField(page).fill(EMAILS.plain);
  await page.keyboard.press('Enter');
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');

  // After the sign-in the shared list opens by itself. Its parts can be copied, but neither they
  // nor the list can be changed, as it belongs to another customer.
  await expect(heading(page, 'Fleet')).toBeVisible();
  await expect(button(page, 'SHARED')).toBeVisible();
  await expect(button(page, 'Edit wishlist')).toBeHidden();
  await expect(button(page, /^Delete /)).toBeHidden();
  await expect(button(page, /^Copy /)).toHaveCount(3);

  // At first the list is created, but adding its parts fails.
  await backend.misbehave({ path: '/crm/wishlist/parts/add', status: 500, times: 1 });
  await button(page, 'SAVE').tap();
  await expect(nameField(page)).toHaveValue('Fleet');
  await button(page, 'Save').tap();
  await expect(toast(page, 'The test asked for it')).toBeVisible();
  // The form closes although the saving failed, so the next attempt opens it anew.
  await expect(nameField(page)).toBeHidden();
  await button(page, 'SAVE').tap();
  await nameField(page).fill('My fleet');
  await button(page, 'Save').tap();
  await expect(heading(page, 'My fleet')).toBeVisible();
  await expect(button(page, 'Edit wishlist')).toBeVisible();
  await expect(button(page, /^Delete /)).toHaveCount(3);

  await button(page, /^Wishlists, /).tap();
  // The failed attempt left an empty "Fleet" behind, and the second made "My fleet", hence two
  // lists. Only the latter has the three parts.
  await expect(button(page, /^Edit /)).toHaveCount(2);
  await expect(page.getByText('(3)')).toBeVisible();
});

journey(
  'a shared list whose saving ends late doesn’t navigate away from the open page',
  async ({ page, backend }) => {
    const id = await makeWishlist(backend, EMAILS.business, 'Fleet', [ordinary]);
    await startSignedIn(page, backend);
    await openWishlist(page, backend, id);
    await button(page, 'SAVE').tap();
    // The answer is held back, not refused, so the saving stays under way while the customer moves
    // on to the cart. A disabled Save button shows that the request has begun.
    await backend.misbehave({ path: '/crm/wishlist/parts/add', isHeld: true });
    await tapUntil(
      button(page, 'Save'),
      page.getByRole('button', { name: 'Save', disabled: true }),
    );
    await button(page, 'Close').tap();
    await expect(nameField(page)).toBeHidden();
    await button(page, 'Cart').tap();
    const cart = page.getByText('Shopping cart is empty');
    await expect(cart).toBeVisible();

    // The wait for the response starts before the backend lets it go, or a quick answer could be
    // missed.
    const saved = page.waitForResponse(/parts\/add/);
    await backend.behave();
    await saved;
    // A late navigation would come only after the sheet's closing time. Without this pause the
    // cart would be found in place before anything could have gone wrong.
    await page.waitForTimeout(SHEET_CLOSING_MS + 200);
    await expect(cart).toBeVisible();
    // The page under the cart now offers editing, which a list of another customer doesn't, so the
    // saved copy has taken the shared one's place.
    await button(page, 'Back').tap();
    await expect(button(page, 'Edit wishlist')).toBeVisible();
  },
);

journey(
  'the link of a list opens it for its owner, and one to a deleted list shows an error',
  async ({ page, backend }) => {
    const id = await makeWishlist(backend, EMAILS.plain, 'Brakes', [ordinary]);
    await startSignedIn(page, backend);
    await openWishlist(page, backend, id);
    await button(page, 'Edit wishlist').tap();
    await nameField(page).fill('Front brakes');
    await button(page, 'Save').tap();
    await expect(heading(page, 'Front brakes')).toBeVisible();
    await expect(button(page, 'SHARED')).toBeHidden();

    // No list may have the id 1, or the error wouldn't appear. The customer then lands on the
    // overview of their own lists.
    await openDeepLink(page, backend, '/wishlist/shared/1/');
    await expect(toast(page, 'Wishlist with such ID was not found')).toBeVisible();
    await expect(button(page, 'Edit Front brakes')).toBeVisible();
    // Renaming must leave the parts of the list as they were.
    expect(await readPartIds(backend, EMAILS.plain, id)).toEqual([ordinary]);
  },
);
