/*
 * Follows a wishlist that is shown below the empty cart: one part is added and taken out, another
 * is replaced, and then the whole list is added. The list is made directly in the backend before
 * the app starts.
 */
import { EMAILS } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { button, toast } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';
import { chooseWishlist, makeWishlist, readPartIds } from './wishlistSteps';

const { ordinary, withoutOffers, soldInFours, damaged, withTwoInStock } = seedIds.parts;

journey('parts are added to the cart from the wishlists below it', async ({ page, backend }) => {
  const partIds = [withoutOffers, damaged, soldInFours, ordinary, withTwoInStock];
  const id = await makeWishlist(backend, EMAILS.plain, 'Service', partIds);
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Cart').tap();
  await expect(page.getByText('Shopping cart is empty')).toBeVisible();
  await chooseWishlist(page, 'Service (5)');

  const added = page.getByText('ADDED TO CART');
  await button(page, /^Add Front Bumper/).tap();
  await expect(toast(page, 'Product was added to the cart')).toBeVisible();
  await expect(button(page, 'Cart, 1')).toBeVisible();
  await expect(added).toHaveCount(1);
  // A part that was removed from the cart can be added again.
  await button(page, 'Remove from cart').tap();
  await expect(page.getByText('Shopping cart is empty')).toBeVisible();
  await expect(added).toHaveCount(0);

  await button(page, /^Find a replacement/).tap();
  await button(page, 'Select Cabin Filter Tarvel Basics').tap();
  await expect(toast(page, 'Replacement was successfully applied')).toBeVisible();
  // Four parts fit on a page here, so the replacement, which joins at the end, is alone on page 2.
  await button(page, 'Page 2').tap();
  await expect(button(page, /^Add Cabin Filter Tarvel Basics/)).toBeVisible();
  expect(await readPartIds(backend, EMAILS.plain, id)).not.toContain(withoutOffers);

  await button(page, 'ADD ALL TO CART').tap();
  await expect(toast(page, 'Products were added to the cart')).toBeVisible();
  // The cart counts pieces, not parts: four of the part sold in fours and one of each of the other
  // four make 8. Only one label is seen, since page 2 holds a single part.
  await expect(button(page, 'Cart, 8')).toBeVisible();
  await expect(added).toHaveCount(1);
});
