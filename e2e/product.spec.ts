/*
 * Drives the page of a car part in a browser: PIN codes, cart, offers, pictures, wishlists and the
 * fit to a customer's cars. A journey first starts the app as a guest or a signed-in customer, and
 * then opens parts in one of two ways. `openPart` loads the whole app anew with the link in its
 * address, while `openDeepLink` puts a page on top of those already open, so that Back leads to
 * the earlier one. `backend` sets up failures and delays with `misbehave`, which last until
 * `behave` is called.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { openDeepLink, parts as rows } from './catalogueSteps';
import { button, buyButton, tapUntil, toast, screensSeen } from './controls';
import { swipe } from './drag';
import { expect, journey } from './journey';
import { BOLERO, pickCar } from './pickCar';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';
import { stopClock } from './stopClock';
import { makeWishlist } from './wishlistSteps';

/**
 * These are ids of seeded parts. They take the name `parts`, so the helper of the same name for
 * the rows of a list is imported as `rows`.
 */
const { parts } = seedIds;

const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name });
/**
 * The word before the id is the same for every part, so the app has to find the part by its
 * number: 99 gives `/catalog/part-any-99/`.
 */
const pathOf = (id: number) => `/catalog/part-any-${id}/`;

/**
 * The inner link is a whole URL, so it is encoded: `:` and `/` become `%3A` and `%2F`, and the app
 * gets it back as one query value. Loading the document drops whatever the app held only in
 * memory.
 */
const openPart = (page: Page, { url }: BackendControl, id: number) =>
  page.goto(`/?link=${encodeURIComponent(url + pathOf(id))}`);

/**
 * The saved PIN is a number, unlike the text typed into the fields. It is the deliverable PIN of
 * the first journey, so guests who start with it can see offers at once.
 */
const KOCHI = { pin: 682031, city: 'Kochi', state: 'Kerala' };

/** Lets the app start for a guest who has entered a PIN code before. */
const startInKochi = (page: Page) =>
  startAsGuest(page, { saved: { 'root\\core': { pinInfo: KOCHI, guestPinInfo: KOCHI } } });

// Three PIN codes give three outcomes: 999999 is refused, 744101 is accepted but has no delivery,
// and 682031 has delivery.
journey('a guest finds a part, enters a PIN code, and buys the part', async ({ page, backend }) => {
  await startAsGuest(page);
  await page.goto('/');
  await expect(button(page, 'Home')).toBeVisible();
  await openDeepLink(page, backend, '/brands/21-clenair/');
  await rows(page).first().tap();

  const pin = page.getByPlaceholder('Pincode', { exact: true });
  // No button follows: six digits are enough to start the check. A refused PIN leaves the field in
  // place, so the next one can be typed over it.
  await pin.fill('999999');
  await expect(page.getByText('Wrong PIN')).toBeVisible();
  await pin.fill('744101');
  // An accepted PIN removes this field even if there is no delivery. From here on, the PIN is
  // changed through the "Deliver to" button.
  await expect(pin).toBeHidden();
  await expect(page.getByText('We do not deliver to this PIN yet.')).toBeVisible();

  await button(page, 'Deliver to Andaman and Nicobar Islands - Port Blair 744101').tap();
  const other = page.getByPlaceholder('Enter Pincode');
  // Five digits are one too few, and "Apply" brings up the message about the length. The six
  // digits typed next take effect without another tap.
  await other.fill('99999');
  await button(page, 'Apply').tap();
  await expect(page.getByText('Please enter at least 6 characters')).toBeVisible();
  await other.fill('682031');
  await expect(button(page, 'Deliver to Kerala - Kochi 682031')).toBeVisible();
  await expect(page.getByText('We do not deliver to this PIN yet.')).toBeHidden();

  await buyButton(page, 'ADD TO CART').tap();
  await expect(page.getByText('Product was added to the cart')).toBeVisible();
  await expect(button(page, 'Cart, 1')).toBeVisible();

  // The part is in the cart already, so the app asks before it goes on. The first round cancels,
  // the second confirms and reaches the checkout.
  await buyButton(page, 'BUY NOW').tap();
  await expect(page.getByText('This product is already present in your cart.')).toBeVisible();
  await button(page, 'CANCEL').tap();
  await expect(button(page, 'CANCEL')).toBeHidden();
  await tapUntil(buyButton(page, 'BUY NOW'), button(page, 'CONFIRM'));
  await button(page, 'CONFIRM').tap();
  // Polling is needed because the screen may be recorded some time after the tap.
  await expect.poll(() => screensSeen(page)).toContain('Checkout');
});

// The lower page holds the ordinary part with an address in Bengaluru, the upper one a replacement
// with the address in Kochi. If the pages shared this state, a check after "Back" would find the
// values of the wrong page.
journey(
  'part pages on top of each other keep their own part, address and price',
  async ({ page, backend }) => {
    await startSignedIn(page, backend);
    // An init script runs only in documents loaded after it was added, so this must precede
    // `openPart`. Sharing then writes its text to the console, where `shared` can read it.
    await page.addInitScript(() => {
      Object.assign(navigator, { share: async ({ text }: ShareData) => console.log(text) });
    });
    await openPart(page, backend, parts.ordinary);
    await button(page, 'Deliver to Kerala - Kochi 682031').tap();
    await page.getByRole('radio', { name: /^Office/ }).tap();
    await button(page, 'APPLY').tap();
    const office = button(page, 'Deliver to Karnataka - Bengaluru 560025');
    // The price may stand in several places, and a visibility check fails on a locator that
    // matches more than one element, hence `first()`.
    const price = page.getByText('₹1,499.00').first();
    await expect(office).toBeVisible();
    await expect(price).toBeVisible();

    const shared = async () => {
      // Start waiting before the tap, and await the result after it: a message logged in between
      // would otherwise be missed. The filter skips other console output.
      const message = page.waitForEvent('console', (one) => one.text().includes('/catalog/part-'));
      await button(page, 'Share').tap();
      return (await message).text();
    };
    const replacement = page.getByRole('button', { name: /^Front Brake Pad Set .*STO/ });
    // The response for the replacement arrives after its page was left.
    await link(page, 'Replacements').first().tap();
    await backend.misbehave({ path: '/catalog/part/', isHeld: true });
    await replacement.tap();
    await expect(page.getByLabel('Loading', { exact: true })).toBeVisible();
    await button(page, 'Back').tap();
    // Releases the held answer while the first part is in front again. The address, price and
    // shared link checked next must not change when it arrives.
    await backend.behave();
    await expect(office).toBeVisible();
    await expect(price).toBeVisible();
    expect(await shared()).toContain(String(parts.ordinary));

    await link(page, 'Replacements').first().tap();
    await replacement.tap();
    // The new page starts with the Kochi address, although Bengaluru was chosen on the page below
    // it.
    await expect(button(page, 'Deliver to Kerala - Kochi 682031')).toBeVisible();
    await expect(price).toBeHidden();
    expect(await shared()).not.toContain(String(parts.ordinary));
    await button(page, 'Back').tap();
    await expect(office).toBeVisible();
    expect(await shared()).toContain(String(parts.ordinary));

    // The backend has no part to show for 99. The failed page still takes its own place in the
    // history, so a single "Back" uncovers the first part.
    await openDeepLink(page, backend, pathOf(99));
    await expect(page.getByText('Requested link is not available!')).toBeVisible();
    await button(page, 'Back').tap();
    await expect(price).toBeVisible();
  },
);

// Home, the ordinary part and the part sold in fours lie on top of each other. Taps 100 ms apart
// count as one and lead to the ordinary part; taps 400 ms apart count as two and lead on to the
// home screen.
journey(
  'two quick taps on the arrow lead back twice, a double tap once',
  async ({ page, backend }) => {
    await startInKochi(page);
    await openPart(page, backend, parts.ordinary);
    const price = page.getByText('₹1,499.00').first();
    const tapTwice = async (pauseMs: number) => {
      await openDeepLink(page, backend, pathOf(parts.soldInFours));
      // Wait until the new page covers the first one, so that the arrow is measured on the right
      // page.
      await expect(price).toBeHidden();
      const { x, y } = (await button(page, 'Back').boundingBox()) ?? { x: 0, y: 0 };
      await stopClock(page);
      // A tap by coordinates hits the same place twice without waiting for the button to be ready,
      // as a locator's tap would. With the clock stopped, `runFor` alone decides how much time the
      // app sees between the taps, however slow the machine is.
      await page.touchscreen.tap(x + 10, y + 10);
      await page.clock.runFor(pauseMs);
      await page.touchscreen.tap(x + 10, y + 10);
      await page.clock.resume();
    };
    await expect(price).toBeVisible();
    await tapTwice(100);
    await expect(price).toBeVisible();
    await tapTwice(400);
    await expect(button(page, 'Home')).toBeVisible();
  },
);

journey('a part’s page shows missing stock, packs and partner sites', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await openPart(page, backend, parts.withoutOffers);
  await expect(page.getByText('Currently Unavailable')).toBeVisible();
  await expect(page.getByText('Consider These Replacements')).toBeVisible();
  // A count of 0 is also true of a page that is still empty, so the checks above have to come
  // first.
  await expect(button(page, 'ADD TO CART')).toHaveCount(0);
  await button(page, 'Notify When Available').tap();
  await expect(
    page.getByText('We will notify you when the product is back in stock'),
  ).toBeVisible();
  // The request has to outlive a restart of the app: the next tap must report it as already made.
  await page.reload();
  // Retry the tap: the saved part is shown at once, but rendered again when its offers are refetched.
  await tapUntil(
    button(page, 'Notify When Available'),
    page.getByText('Notification already requested'),
  );

  await openDeepLink(page, backend, pathOf(parts.soldInFours));
  await expect(page.getByText('Sold in packs of 4')).toBeVisible();
  await buyButton(page, 'ADD TO CART').tap();
  // One tap adds a whole pack, so the cart counts 4 pieces and not 1.
  await expect(button(page, 'Cart, 4')).toBeVisible();

  await openDeepLink(page, backend, pathOf(parts.withMaskedNumber));
  // The whole text has to be word characters, three dots and word characters again, as in
  // `AB...12`. A number shown in full doesn't match.
  await expect(page.getByText(/^\w+\.\.\.\w+$/).last()).toBeVisible();

  await openDeepLink(page, backend, pathOf(parts.redirected));
  await expect(page.getByText(/Car Sound Partner$/)).toBeVisible();
  await link(page, 'press here').tap();
  // The result is a list of calls, each a list of arguments. Comparing all of it also proves that
  // the link was opened exactly once.
  const opened = await page.evaluate(() => globalThis.standIns?.recorder.calls('links', 'open'));
  expect(opened).toEqual([['https://partner.tarvel.example/music-systems']]);
});

journey('offers that failed to load are loaded by "Try again"', async ({ page, backend }) => {
  await startInKochi(page);
  // Set before the part is opened, because its offers are requested then. Without `times` the
  // failure goes on, so the first "Try again" fails as well.
  await backend.misbehave({ path: '/part-offers/', status: 500 });
  await openPart(page, backend, parts.ordinary);
  await button(page, 'Try again').tap();
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(page.getByText('₹1,499.00')).toHaveCount(0);

  await backend.behave();
  await tapUntil(button(page, 'Try again'), page.getByText('₹1,499.00').first());
});

journey('the pictures can be swiped and enlarged', async ({ page, backend }) => {
  await startInKochi(page);
  await openPart(page, backend, parts.damaged);
  await expect(button(page, 'Picture 1 of 2')).toBeVisible();
  await swipe(page, 250);
  await button(page, 'Picture 2 of 2').tap();
  await expect(page.getByText('Image 2 of 2')).toBeVisible();
  await expect(page.getByRole('heading').getByText('Damaged')).toBeVisible();

  // Go back to picture 1, because it has a next one. On the last picture, a swipe couldn't show
  // whether enlarging stops the paging.
  await button(page, 'Show picture 1').tap();
  await expect(page.getByText('Image 1 of 2')).toBeVisible();
  const picture = page.getByRole('img', { name: 'Picture 1' });
  const widthOf = async () => (await picture.boundingBox())?.width ?? 0;
  const whole = await widthOf();
  await picture.dblclick();
  // The width has to more than double: a picture 390 wide must grow beyond 780. Polling allows for
  // growth that takes a moment.
  await expect.poll(widthOf).toBeGreaterThan(2 * whole);
  // A swipe moves the enlarged picture, and doesn't show the next one.
  await swipe(page, 250);
  await expect(page.getByText('Image 1 of 2')).toBeVisible();
  await button(page, 'Show picture 2').tap();
  // Picture 2 is the last one, so this swipe must leave it in place.
  await swipe(page, 250);
  await expect(page.getByText('Image 2 of 2')).toBeVisible();
});

// The checks use `toBeInViewport` because `toBeVisible` also passes for an element that can be
// reached only by scrolling.
journey(
  'on a tablet in landscape, pictures leave room for the text below them',
  async ({ page, backend }) => {
    await startInKochi(page);
    await page.goto('/');
    await expect(button(page, 'Menu')).toBeVisible();
    // Resize after the start: in a window that is wide at the start, the app shows in a phone's frame.
    await page.setViewportSize({ width: 1280, height: 800 });
    await expect(page.getByRole('heading', { name: 'Search by Category' })).toBeInViewport();

    await openDeepLink(page, backend, pathOf(parts.damaged));
    await expect(button(page, 'Picture 1 of 2')).toBeVisible();
    await expect(page.getByText('36 in stock')).toBeInViewport();

    const car = seedIds.modifications.swift;
    await openDeepLink(page, backend, `/vehicles/maker-1/line-1/car-${car}/oem_kit/`);
    await expect(button(page, /^Add .+ to cart$/).first()).toBeInViewport();
  },
);

journey('a mouse click doesn’t change the scroll position', async ({ page, backend }) => {
  await startInKochi(page);
  await openPart(page, backend, parts.ordinary);
  const car = page.getByRole('button', { name: /^Swift/ }).first();
  await link(page, 'Replacements').first().click();
  await expect(page.getByText('Aftermarket Replacement Parts')).toBeInViewport();
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the page first.
  await page.mouse.move(200, 400);
  // A button without a box counts as infinitely far down, which keeps the scrolling below going.
  // Rounding hides differences of less than a pixel.
  const placeOf = async () => Math.round((await car.boundingBox())?.y ?? Infinity);
  // Scroll in small steps, as a mouse wheel does.
  await expect(async () => {
    // A failed check repeats the block after 100 ms. If the button is at 800, two steps of 60
    // bring it to 740 and then 680, and the loop ends.
    await page.mouse.wheel(0, 60);
    expect(await placeOf()).toBeLessThan(700);
  }).toPass({ intervals: [100] });
  const place = await placeOf();
  await car.click();
  await expect(page.getByText('Fuel type')).toBeVisible();
  // No event tells that a jump did not happen, so allow half a second for a late one before
  // comparing.
  await page.waitForTimeout(500);
  expect(await placeOf()).toBe(place);
});

journey('a part is put on two wishlists', async ({ page, backend }) => {
  // Made before the app starts, for the customer whom `startSignedIn` signs in by default.
  await makeWishlist(backend, EMAILS.plain, 'For the workshop');
  await startSignedIn(page, backend);
  await openPart(page, backend, parts.notReturnable);
  await button(page, 'Add to the default wishlist').tap();
  await expect(button(page, 'ADDED TO WISHLIST')).toBeVisible();
  await expect(page.getByText('Part was successfully added to your wishlist')).toBeVisible();

  // Once the part is on a wishlist, the same button opens the chooser. Choosing a list closes it,
  // so it has to be opened again to see the second mark.
  await button(page, 'ADDED TO WISHLIST').tap();
  const chooser = page.getByRole('dialog', { name: 'Add part to wishlist' });
  await expect(chooser.getByText(/\(added\)$/)).toHaveCount(1);
  await chooser.getByText('For the workshop').tap();
  await expect(chooser).toBeHidden();
  await tapUntil(button(page, 'ADDED TO WISHLIST'), chooser.getByText('For the workshop (added)'));
});

journey('the customer sees which of their cars a part fits', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.newcomer);
  await openPart(page, backend, parts.ordinary);
  await page.getByPlaceholder('Pincode', { exact: true }).fill('682031');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await button(page, 'Check Compatibility').tap();
  await expect(page.getByRole('dialog', { name: 'Select your Car' })).toBeVisible();
  await pickCar(page, {
    'Car Maker': 'Maruti Suzuki',
    'Model Line': 'Swift',
    Year: '2007',
    Modification: /1\.3/,
  });
  await button(page, 'Select').tap();
  await expect(toast(page, 'This part is compatible with your car')).toBeVisible();

  const verdict = page.getByRole('button', { name: /^Compatible with Maruti Suzuki Swift/ });
  await verdict.tap();
  await button(page, 'ADD NEW CAR').tap();
  await pickCar(page, BOLERO);
  await button(page, 'Save').tap();
  const cars = page.getByRole('dialog', { name: 'Car compatibility' });
  await expect(cars.getByText(/Bolero .* - not compatible$/)).toBeVisible();
  // The dash right before "compatible" matters: without it, the pattern would also match a car
  // that is "not compatible".
  await expect(cars.getByText(/Swift .* - compatible$/)).toBeVisible();
});
