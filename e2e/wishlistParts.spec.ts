/*
 * Checks what can be done with the parts of an open wishlist: moving, copying, removing,
 * replacing, adding to the cart, searching and paging. Lists are made in the backend before the
 * app opens them by link. Several journeys make one request fail once and then repeat the action,
 * and they read the list from the backend as well as from the page, so that a toast alone doesn't
 * count as success.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { FIRST_PART_ID } from '../backend/seeds/parts';
import { seedIds } from '../backend/seeds/seedIds';
import { PRESS_GUARD_MS } from '../src/config/waits';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';
import { chooseWishlist, heading, makeWishlist, openWishlist, readPartIds } from './wishlistSteps';

const { ordinary, withoutOffers, soldInFours, damaged, withTwoInStock } = seedIds.parts;

const FAILURE = 'The test asked for it';
const MOVED = 'Product was successfully moved';

const row = (page: Page, name: string) => page.getByRole('checkbox', { name });
/**
 * The lookahead leaves out the "All parts" checkbox, so that only the rows of single parts are
 * counted.
 */
const rows = (page: Page) => page.getByRole('checkbox', { name: /^(?!All parts)/ });

journey(
  'parts are moved, copied and removed, also after a failed attempt',
  async ({ page, backend }) => {
    const read = (id: number) => readPartIds(backend, EMAILS.plain, id);
    const brakes = await makeWishlist(backend, EMAILS.plain, 'Brakes', [
      ordinary,
      soldInFours,
      damaged,
    ]);
    const winter = await makeWishlist(backend, EMAILS.plain, 'Winter');
    await startSignedIn(page, backend);
    await openWishlist(page, backend, brakes);

    await button(page, /^Move Front Brake Pad Set/).tap();
    await button(page, 'MOVE').tap();
    await expect(page.getByText('This field is required.')).toBeVisible();
    await chooseWishlist(page, 'Winter');
    // The failure hits the removal, which is one half of a move. The part must still be on its old
    // list afterwards, and the repeated move must leave it on the new list exactly once, even if
    // the first attempt had already added it.
    await backend.misbehave({ path: '/crm/wishlist/parts/remove', status: 500, times: 1 });
    await tapUntil(button(page, 'MOVE'), toast(page, FAILURE));
    expect(await read(brakes)).toContain(ordinary);
    await tapUntil(button(page, 'MOVE'), toast(page, MOVED));
    await expect(button(page, /^Move Front Brake Pad Set/)).toBeHidden();
    expect(await read(winter)).toEqual([ordinary]);

    await button(page, 'Table').tap();
    // Two parts are left after the move. Unticking Front Bumper, the damaged one, leaves only the
    // part sold in fours selected, and it is the one that is copied and then deleted below.
    await row(page, 'All parts').tap();
    await expect(page.getByText('Selected 2 parts.')).toBeVisible();
    await row(page, 'Front Bumper').tap();
    await expect(row(page, 'All parts')).not.toBeChecked();
    await button(page, 'ACTIONS').tap();
    await button(page, 'Copy').tap();
    await chooseWishlist(page, 'Winter');
    await backend.misbehave({ path: '/crm/wishlist/parts/add', status: 500, times: 1 });
    await button(page, 'COPY').tap();
    await expect(toast(page, FAILURE)).toBeVisible();
    await tapUntil(button(page, 'COPY'), toast(page, 'Product was successfully copied'));
    expect(await read(winter)).toEqual([ordinary, soldInFours]);

    // The selection outlives the copying, so Delete applies to the same part without ticking it
    // again.
    await tapUntil(button(page, 'ACTIONS'), button(page, 'Delete'));
    await button(page, 'Delete').tap();
    await expect(page.getByText(/^You are going to remove the selected item/)).toBeVisible();
    await button(page, 'DELETE').tap();
    await expect(toast(page, 'Part was successfully removed')).toBeVisible();
    await expect(rows(page)).toHaveCount(1);
    expect(await read(brakes)).toEqual([damaged]);
  },
);

journey(
  'all parts of a short list are added to the cart at once, except those out of stock',
  async ({ page, backend }) => {
    const partIds = [ordinary, withoutOffers, soldInFours, withTwoInStock];
    const id = await makeWishlist(backend, EMAILS.plain, 'Service', partIds);
    await startSignedIn(page, backend);
    await openWishlist(page, backend, id);
    const addAll = button(page, 'ADD ALL ITEMS TO CART');
    const added = page.getByText('ADDED TO CART');

    // The rule is set after the list is made and applies once. No part may be marked as added when
    // the cart could not be synchronised.
    await backend.misbehave({ path: '/checkout/sync-cart', status: 500, times: 1 });
    await addAll.tap();
    await expect(toast(page, FAILURE)).toBeVisible();
    await expect(added).toHaveCount(0);

    await button(page, /^Add Clutch Kit/).tap();
    await expect(toast(page, 'Product was added to the cart')).toBeVisible();
    await expect(added).toHaveCount(1);
    // The button ignores presses that follow too soon, so the time is waited out. Tapping
    // repeatedly instead could bring up the message that everything was already added, as the last
    // step shows.
    await page.waitForTimeout(PRESS_GUARD_MS);
    await addAll.tap();
    await expect(toast(page, 'Products were added to the cart')).toBeVisible();
    await expect(added).toHaveCount(3);
    // Clutch Kit is already in the cart and isn't added twice. The part without offers is left
    // out, so the pieces are 1 + 4 + 1 = 6.
    await expect(button(page, 'Cart, 6')).toBeVisible();
    await tapUntil(addAll, toast(page, 'All items were already added to cart'));
  },
);

journey(
  'a part without offers is replaced, and stays on the list if that fails',
  async ({ page, backend }) => {
    const id = await makeWishlist(backend, EMAILS.plain, 'Service', [withoutOffers, ordinary]);
    await startSignedIn(page, backend);
    await openWishlist(page, backend, id);
    const select = button(page, 'Select Cabin Filter Tarvel Basics');

    await button(page, /^Find a replacement/).tap();
    // Making the list uses this path, too, so the failure may be set only after that. The old part
    // must keep its place on the list until the new one has been added.
    await backend.misbehave({ path: '/crm/wishlist/parts/add', status: 500, times: 1 });
    await select.tap();
    await expect(toast(page, FAILURE)).toBeVisible();
    expect(await readPartIds(backend, EMAILS.plain, id)).toEqual([withoutOffers, ordinary]);

    await tapUntil(select, toast(page, 'Replacement was successfully applied'));
    await expect(button(page, /^Add Cabin Filter Tarvel Basics/)).toBeVisible();
    await expect(button(page, /^Find a replacement/)).toBeHidden();
  },
);

journey('five hundred parts are searched and paged through', async ({ page, backend }) => {
  // The ids follow each other without a gap, from the first part's id to that plus 499, so the
  // seeds must hold at least 500 parts.
  const partIds = Array.from({ length: 500 }, (_, index) => FIRST_PART_ID + index);
  const id = await makeWishlist(backend, EMAILS.plain, 'Workshop', partIds);
  await startSignedIn(page, backend);
  await openWishlist(page, backend, id);
  const cards = button(page, /^Delete /);
  // With 8 cards to a page, 500 parts need 63 pages: 62 full ones hold 496, and the last has the
  // remaining 4.
  await expect(button(page, 'Page 63')).toBeAttached();
  // The button is offered for a short list only. It appears once the search has narrowed the cards
  // down to one.
  await expect(button(page, 'ADD ALL ITEMS TO CART')).toBeHidden();
  await button(page, 'Page 63').tap();
  await expect(cards).toHaveCount(4);

  const search = page.getByPlaceholder('Search by Part Name');
  await search.fill('CLUTCH KIT maruti suzuki swift');
  await expect(cards).toHaveCount(1);
  await expect(button(page, 'ADD ALL ITEMS TO CART')).toBeVisible();
  await search.fill('no such part');
  await expect(page.getByText('No items found')).toBeVisible();
  await search.fill('');

  await button(page, 'Table').tap();
  await button(page, 'Page 10').tap();
  await expect(row(page, 'All parts')).toBeAttached();
  // This selects the whole list and not just the visible page. Unticking one row afterwards
  // therefore leaves 499.
  await row(page, 'All parts').tap();
  await expect(page.getByText('Selected 500 parts.')).toBeVisible();
  // Searching and paging needed no further request.
  expect(await backend.requests('/catalog/part/list')).toHaveLength(1);

  await rows(page).first().tap();
  await expect(page.getByText('Selected 499 parts.')).toBeVisible();
  await page.reload();
  await expect(heading(page, 'Workshop')).toBeVisible();
  // The table is still shown after the reload, so the choice between cards and table is
  // remembered.
  await expect(row(page, 'All parts')).toBeVisible();
});
