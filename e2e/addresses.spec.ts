/*
 * Plays through adding, choosing and deleting delivery addresses as a customer would. Each journey
 * signs in and opens the addresses from the side menu. `backend.misbehave` makes matching requests
 * fail, wait or return another body, and `backend.requests` gives those received, which shows what
 * was sent and that nothing was sent too early. The map journeys also control the device's
 * location through `standIns` in the page.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { ASHA, fillIn, startFromMenu } from './addressSteps';
import { openDeepLink } from './catalogueSteps';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

const pinField = (page: Page) => page.getByPlaceholder('Pincode');
/**
 * `exact` is needed because Playwright otherwise matches parts of a placeholder, and "Address
 * Title (Optional)" contains this one.
 */
const addressField = (page: Page) => page.getByPlaceholder('Address', { exact: true });

journey(
  'a first address is saved without the map, if the shop delivers to its PIN code',
  async ({ page, backend }) => {
    await startSignedIn(page, backend, EMAILS.newcomer);
    await startFromMenu(page, 'Addresses');
    await expect(page.getByText('No Address Added')).toBeVisible();
    await button(page, 'ADD ADDRESS NOW').tap();
    await expect(page.getByRole('heading', { name: 'Add new Shipping Address' })).toBeVisible();
    // There is nothing to choose yet: the first address becomes the default by itself, as the
    // badge shows after saving.
    await expect(page.getByText('Mark as default address')).toBeHidden();

    await button(page, 'SAVE').tap();
    // The three fields of `ASHA`, the address and the PIN. The title is optional.
    await expect(page.getByText('This field is required')).toHaveCount(5);
    const typed = {
      ...ASHA,
      Address: '14 Marine Drive, Ernakulam',
      'Address Title (Optional)': 'Home',
    };
    await fillIn(page, typed);
    // Two kinds of refusal: 999999 is no PIN at all, while 744101 is a real place to which the
    // shop doesn't deliver.
    await pinField(page).fill('999999');
    await expect(page.getByText('Wrong PIN')).toBeVisible();
    await pinField(page).fill('744101');
    await expect(page.getByText('Port Blair, Andaman and Nicobar Islands, India')).toBeVisible();
    await expect(page.getByText('We do not deliver to this PIN yet.')).toBeVisible();
    // Leaving the PIN field, returning to it and pressing SAVE must not clear the refusal.
    await addressField(page).focus();
    await pinField(page).focus();
    await addressField(page).focus();
    await button(page, 'SAVE').tap();
    await expect(page.getByText('We do not deliver to this PIN yet.')).toBeVisible();

    // A failed check doesn't reject the PIN: SAVE checks it again.
    await backend.misbehave({ path: '/shipping/pin/', status: 500, times: 1 });
    await pinField(page).fill('682031');
    await expect(page.getByText('The test asked for it')).toBeVisible();
    // Up to here SAVE was pressed on an empty form and with a refused PIN, and neither may send
    // the address.
    expect(await backend.requests('/customer/profile/address')).toEqual([]);

    // Now the PIN check succeeds, but saving fails once. The loop below checks that the form keeps
    // what was typed, so the next SAVE can send it.
    await backend.misbehave({ method: 'POST', path: '/profile/address', status: 500, times: 1 });
    await tapUntil(button(page, 'SAVE'), page.getByText('Kochi, Kerala, India'));
    await button(page, 'OK').tap();
    for (const [placeholder, value] of Object.entries({ ...typed, Pincode: '682031' })) {
      await expect(page.getByPlaceholder(placeholder, { exact: true })).toHaveValue(value);
    }
    const saved = page.getByText('14 Marine Drive, Ernakulam, Kerala, Kochi, 682031');
    await tapUntil(button(page, 'SAVE'), saved);
    await expect(page.getByText('DEFAULT', { exact: true })).toBeVisible();

    // The PIN of the new default address also has to reach the page of a part.
    await openDeepLink(page, backend, `/catalog/part-any-${seedIds.parts.ordinary}/`);
    await expect(button(page, 'Deliver to Kerala - Kochi 682031')).toBeVisible();
  },
);

/** Drags the map. The flag stays in its centre, and so marks another place. */
async function dragMap(page: Page, by: { x: number; y: number }) {
  // A drag by `{ x: 40, y: 0 }` ends at 240, 400. The four steps give the map several move events
  // instead of one jump.
  const start = { x: 200, y: 400 };
  await page.mouse.move(start.x, start.y);
  await page.mouse.down();
  await page.mouse.move(start.x + by.x, start.y + by.y, { steps: 4 });
  await page.mouse.up();
}

journey('for express delivery, the address is chosen on the map', async ({ page, backend }) => {
  // This setting brings in the map for the same customer who saved an address without it in the
  // first journey.
  await backend.setRemoteConfig({ flag_geo_location: true });
  await startSignedIn(page, backend, EMAILS.newcomer);
  await startFromMenu(page, 'Addresses');
  await button(page, 'ADD ADDRESS NOW').tap();
  await fillIn(page, ASHA);
  await expect(page.getByText('Delivery Location')).toBeHidden();
  await pinField(page).fill('411004');

  // A few letters of the address are enough to find the place.
  await button(page, 'Start typing your address').tap();
  const search = page.getByPlaceholder('Start typing your address');
  // The first text is sent with "Search". The second brings up its suggestion by typing alone.
  await search.fill('nowhere station');
  await button(page, 'Search').tap();
  await search.fill('wada');
  await page.getByText('Shivaji Road, Shaniwar Peth, Pune, Maharashtra 411030, India').tap();
  // The search field below the map shows the address as well.
  await expect(page.getByText(/^Shivaji Road, Shaniwar Peth/)).toHaveCount(2);
  // A place picked from the search needs no look-up by coordinates. Those begin with the first
  // drag.
  expect(await backend.requests('latlng')).toEqual([]);

  // The map can be dragged again while the address of its last position is pending.
  await backend.misbehave({ path: 'latlng', isHeld: true, times: 1 });
  await dragMap(page, { x: 40, y: 0 });
  // The second drag has to wait until the first look-up has arrived. Otherwise its own request
  // could be the one that is held.
  await expect(async () => expect(await backend.requests('latlng')).toHaveLength(1)).toPass();
  await dragMap(page, { x: 120, y: 0 });
  await expect(page.getByText(/^759\/5 Fergusson College Road/)).toBeVisible();
  await backend.behave();
  // CONFIRM is tapped while this look-up is still under way. The form must get the address of the
  // last position, not the one shown before.
  await backend.misbehave({ path: 'latlng', delayMs: 300, times: 1 });
  await dragMap(page, { x: -300, y: 0 });
  await button(page, 'CONFIRM').tap();

  await expect(addressField(page)).toHaveValue('HH Prince Aga Khan Road, Agarkar Nagar, Pune');
  // The map overrules the typed PIN, which was 411004.
  await expect(pinField(page)).toHaveValue('411001');
  await expect(page.getByText('Pune, Maharashtra, India')).toBeVisible();
  await button(page, 'SAVE').tap();
  await expect(page.getByText('DEFAULT', { exact: true })).toBeVisible();
  const [sent] = await backend.requests('/customer/profile/address');
  // `closeTo` allows half a unit of the last digit: latitude 18.47 to 18.57, longitude 73.864 to
  // 73.874. The longitude is checked more closely because the drags are horizontal.
  expect(JSON.parse(sent?.body ?? '')).toMatchObject({
    pin: '411001',
    is_default: true,
    geoLocation: { latitude: expect.closeTo(18.52, 1), longitude: expect.closeTo(73.869, 2) },
  });
});

// No remote setting is changed here: for a company, SAVE itself opens the map. The journey goes
// through the location service being off, the permission being blocked, and then a position that
// works.
journey('a company has to confirm its new address on the map', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  await startFromMenu(page, 'Addresses');
  await button(page, 'ADD NEW ADDRESS').tap();
  await fillIn(page, { ...ASHA, Address: 'Behind the old mill', Pincode: '302002' });
  await expect(page.getByText('Jaipur, Rajasthan, India')).toBeVisible();

  // Google doesn't know the address, so the map starts from the device.
  const nowhere = { path: 'geocode/json?address', body: { status: 'ZERO_RESULTS', results: [] } };
  // `times` is left out, so this answer isn't limited to one request.
  await backend.misbehave(nowhere);
  await page.evaluate(() => globalThis.standIns?.setLocationService(false));
  await button(page, 'SAVE').tap();
  await expect(
    page.getByText(/^Please confirm that it's a correct delivery location/),
  ).toBeVisible();
  const off = page.getByRole('dialog', { name: 'Location Disabled' });
  await off.getByRole('button', { name: 'OPEN SETTINGS' }).tap();
  const opened = page.evaluate(() =>
    globalThis.standIns?.recorder.calls('position', 'openSettings'),
  );
  expect(await opened).toHaveLength(1);
  // Without a location the map shows all of India, which can't be confirmed.
  await expect(button(page, 'CONFIRM')).toBeDisabled();

  // With the service on again, the blocked permission is the next obstacle, and it has a dialog of
  // its own.
  await page.evaluate(() => {
    globalThis.standIns?.setLocationService(true);
    globalThis.standIns?.setPermission('location', 'blocked');
  });
  await tapUntil(
    button(page, 'Show my location'),
    page.getByRole('dialog', { name: 'Location Permission Blocked' }),
  );
  await button(page, 'CANCEL').tap();
  await page.evaluate(() => globalThis.standIns?.setPermission('location', 'denied'));
  await button(page, 'Close').last().tap();
  // Closing the map without confirming leaves the typed address as it was.
  await expect(addressField(page)).toHaveValue('Behind the old mill');

  await page.evaluate(() => globalThis.standIns?.setPermission('location', 'granted'));
  await tapUntil(button(page, 'SAVE'), page.getByText(/^Shivaji Road/));
  await tapUntil(button(page, 'CONFIRM'), button(page, 'EDIT DELIVERY LOCATION'));
  // Confirming replaces the typed text with the address from the map.
  await expect(addressField(page)).toHaveValue('Shivaji Road, Shaniwar Peth, Pune');
  // CONFIRM just fills in the form. The address is sent by the SAVE that follows.
  expect(await backend.requests('/customer/profile/address')).toEqual([]);
  // The saved PIN is the map's 411030, not the typed 302002.
  await tapUntil(button(page, 'SAVE'), page.getByText(/^Shivaji Road.*411030$/));
});

journey(
  'another address becomes the default, and the old one is deleted',
  async ({ page, backend }) => {
    await startSignedIn(page, backend);
    await startFromMenu(page, 'Addresses');
    await button(page, /^Make 7 Residency Road/).tap();
    await expect(page.getByText('Shipping address was updated')).toBeVisible();
    // A locator is looked up anew at each use, so this one still works after the visits to other
    // pages.
    const home = button(page, /^Delete 14 Marine Drive/);
    await expect(home).toBeVisible();

    // The new default's PIN, 560025, has to reach three places: the page of a part, the request
    // for service kits and the cart.
    const { parts, modifications } = seedIds;
    await openDeepLink(page, backend, `/catalog/part-any-${parts.ordinary}/`);
    await expect(button(page, 'Deliver to Karnataka - Bengaluru 560025')).toBeVisible();
    await openDeepLink(
      page,
      backend,
      `/vehicles/maker-1/line-1/car-${modifications.swift}/oem_kit/`,
    );
    await expect(page.getByText(/^Service Kit For/)).toBeVisible();
    const [kit] = await backend.requests('/part-offers-service-kits/');
    expect(kit?.path).toContain('560025');
    // Clears the record, so that the cart request found below was made after the change of
    // address.
    await backend.forgetRequests();
    await openDeepLink(page, backend, '/checkout/cart/');
    await expect(async () => {
      // The cart may be priced more than once, so the last request counts. Until one has come, the
      // block fails and is repeated.
      const priced = (await backend.requests('/checkout/cart')).at(-1);
      expect(JSON.parse(priced?.body ?? '')).toMatchObject({ pin: '560025' });
    }).toPass();

    await startFromMenu(page, 'Addresses');
    await home.tap();
    const question = page.getByRole('dialog', { name: 'Delete Address' });
    await expect(question.getByText('Kerala, Kochi, 682031')).toBeVisible();
    await question.getByRole('button', { name: 'DELETE' }).tap();
    await expect(toast(page, 'Shipping address was deleted')).toBeVisible();
    await expect(page.getByText(/^14 Marine Drive/)).toBeHidden();
    // Deleting the old address must leave the new one as the default.
    await expect(page.getByText('DEFAULT', { exact: true })).toBeVisible();
  },
);
