/*
 * Follows service kits from opening a link to filling the cart, and checks what is shown when a
 * kit is loading, failing, missing or shared. Most journeys enter through `openKit`, which passes
 * the kit's address to the app as a link; the one about sharing starts from the garage instead and
 * obtains its link from the app. `addButtons` serves as the measure of what is shown: it counts
 * the parts that can be bought, so zero means that no kit is on the page.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { seedIds } from '../backend/seeds/seedIds';
import { button, tapUntil } from './controls';
import { expect, journey } from './journey';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

const { swift, electric } = seedIds.modifications;
const KITS = '/part-offers-service-kits/';

/**
 * The pattern is case-sensitive, so the button that adds all items at once isn't counted.
 */
const addButtons = (page: Page) => page.getByRole('button', { name: /^Add .+ to cart$/ });
/**
 * Given as a plain string, the text matches in any case. It would therefore also find "All items
 * were already added to cart", so count the marks before that message appears.
 */
const marks = (page: Page) => page.getByText('ADDED TO CART');

/** Opens the link of a kit. The app reads only the car's id from it, so maker and model line may be any. */
async function openKit(page: Page, backend: BackendControl, car: number, origin = 'oem') {
  const link = `${backend.url}/vehicles/maker-1/line-1/car-${car}/${origin}_kit/`;
  await page.goto(`/?link=${encodeURIComponent(link)}`);
}

journey(
  'a guest enters a PIN code, and adds all available parts of a kit',
  async ({ page, backend }) => {
    await startAsGuest(page);
    await openKit(page, backend, swift);
    const pin = page.getByPlaceholder('Pincode');
    // The code has the right length but is refused, and no kit may be requested while there is no
    // valid one. The field closes by itself after a valid code.
    await pin.fill('999999');
    await expect(page.getByText('Wrong PIN')).toBeVisible();
    expect(await backend.requests(KITS)).toEqual([]);
    await pin.fill('682031');
    await expect(pin).toBeHidden();

    await expect(
      page.getByText(/^Service Kit For Maruti Suzuki Swift .*\(OEM parts\)/),
    ).toBeVisible();
    await expect(page.getByText('SUBTOTAL (7 items)')).toBeVisible();
    await expect(page.getByText('Sold in packs of 4')).toBeVisible();
    await expect(page.getByText('Out of stock')).toHaveCount(1);
    // Of the seven items one is out of stock and has no button, which leaves six.
    await expect(addButtons(page)).toHaveCount(6);

    // Adding one part first shows that the button for all items skips what is in the cart already.
    // Five single parts and a pack of four make 9; adding the first part again would make 10.
    await addButtons(page).first().tap();
    await expect(page.getByText('Product was added to the cart')).toBeVisible();
    await expect(marks(page)).toHaveCount(1);
    await expect(button(page, 'Cart, 1')).toBeVisible();

    await button(page, 'ADD ALL ITEMS TO CART').tap();
    await expect(page.getByText('Products were added to the cart')).toBeVisible();
    await expect(marks(page)).toHaveCount(6);
    // One part comes in a pack of four, and the one out of stock stays behind.
    await expect(button(page, 'Cart, 9')).toBeVisible();

    // Pressing it again must give a message and leave the cart at 9.
    await tapUntil(
      button(page, 'ADD ALL ITEMS TO CART'),
      page.getByText('All items were already added to cart'),
    );
    await expect(button(page, 'Cart, 9')).toBeVisible();
  },
);

journey('while a kit is loading or fails, no other kit is shown', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await openKit(page, backend, swift);
  await expect(addButtons(page)).toHaveCount(6);

  // Fails each request with this word in its path until `behave` is called. The OEM parts shown
  // before must go, so that they aren't taken for aftermarket ones.
  await backend.misbehave({ path: 'aftermarket', status: 500 });
  await button(page, 'SHOW AFTERMARKET PARTS').tap();
  await expect(page.getByText('This service is currently not available.')).toBeVisible();
  await expect(addButtons(page)).toHaveCount(0);
  await expect(button(page, 'ADD ALL ITEMS TO CART')).toBeHidden();

  await backend.behave();
  await button(page, 'TRY AGAIN').tap();
  await expect(addButtons(page)).not.toHaveCount(0);
  await expect(page.getByText(/\(AFTERMARKET parts\)/)).toBeVisible();

  // Holds back the responses about kits, which keeps the page in its loading state for as long as
  // the checks need. Meanwhile the title must already name the new car, and no part of the old car
  // may remain.
  await backend.misbehave({ path: KITS, isHeld: true });
  await page.getByRole('link', { name: 'Change Car' }).tap();
  await page
    .getByRole('button', { name: /^Select car / })
    .last()
    .tap();
  await expect(page.getByText(/^Service Kit For Maruti Suzuki Swift/)).toBeHidden();
  await expect(page.getByText(/^Service Kit For .*\(AFTERMARKET parts\)/)).toBeVisible();
  await expect(addButtons(page)).toHaveCount(0);
  await backend.behave();
  await expect(addButtons(page)).not.toHaveCount(0);
});

journey('the link of a shared kit opens the same kit', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  // Replaces the browser's sharing with a function that writes the shared text to the console,
  // where the test can read it. It must be in place before the page loads.
  await page.addInitScript(() => {
    Object.assign(navigator, { share: async ({ text }: ShareData) => console.log(text) });
  });
  await page.goto('/');
  await button(page, 'Garage').tap();
  await button(page, /^Open service kit of /)
    .first()
    .tap();
  await button(page, 'OEM SERVICE KIT').tap();
  await button(page, 'SHOW AFTERMARKET PARTS').tap();
  const title = page.getByText(/^Service Kit For .*\(AFTERMARKET parts\)/);
  const expectedTitle = await title.textContent();

  // Listening begins before the tap, and the filter passes over other messages in the console.
  const shared = page.waitForEvent('console', (message) => message.text().includes('_kit/'));
  await button(page, 'Share').tap();
  await page.goto((await shared).text());
  await expect(title).toHaveText(expectedTitle ?? '');
});

journey('a car without a kit leads back to the shop', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await openKit(page, backend, electric, 'aftermarket');
  await expect(page.getByText(/^No Aftermarket service kit parts can be found/)).toBeVisible();
  await button(page, 'CONTINUE SHOPPING').tap();
  // Without a Back button, the user can't return to the page of the missing kit.
  await expect(button(page, 'Back')).toBeHidden();
  await expect(page.getByText(/service kit/i)).toBeHidden();
});

journey('a car that can’t be loaded leads back to the shop', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  // No car has the id 1, so loading the car fails before any kit comes into play.
  await openKit(page, backend, 1);
  await expect(page.getByText('There is no such car')).toBeVisible();
  await expect(button(page, 'Back')).toBeHidden();
});

journey('an empty response for the car leads back to the shop too', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  // The response succeeds and is valid JSON, but holds no car. It must be handled like a failure,
  // not read as a car.
  await backend.misbehave({ path: '/vehicle/modification/', body: 'null' });
  await openKit(page, backend, swift);
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
  await expect(button(page, 'Back')).toBeHidden();
});
