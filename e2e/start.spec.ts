/*
 * Tests how the app starts and what can hold it up: a missing connection, maintenance, failed
 * requests, an outdated version and code that can't be fetched. It also covers links and push
 * notifications, which arrive at the start or while the app runs. Faults are set up before the
 * page loads, either in the backend or by a script in the browser, and are then lifted to see
 * whether the app recovers. The screens are told apart by their headers; expectHome recognises the
 * home page by what its header has and lacks.
 */
import type { Page } from '@playwright/test';
import { LINK_TRANSITION_MS } from '../src/config/waits';
import { button } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';
import { stopClock } from './stopClock';

/**
 * The token is there to be searched for: it must not turn up in the crash log.
 */
const CONTACTS = 'https://tarvel.example/pages/static/contacts/?token=secret';
const CART = 'https://tarvel.example/checkout/cart/';

const contacts = (page: Page) => page.getByRole('heading', { name: 'Help & Support' });
/** The header's search icon. Of all pages with this header, only the home page has none. */
const search = (page: Page) => button(page, 'Search');

/**
 * The first two checks wait until the header is there. Without them, the missing search icon would
 * also fit a page that is still empty.
 */
async function expectHome(page: Page) {
  await expect(button(page, 'Menu')).toBeVisible();
  await expect(button(page, 'Home')).toBeVisible();
  await expect(search(page)).toBeHidden();
}

/**
 * Joins the logged lines into one text, so that a check finds a word anywhere in it.
 */
const crashLog = (page: Page) =>
  page.evaluate(() => globalThis.standIns?.recorder.calls('crashLog', 'log').join('\n') ?? '');

journey(
  'a first launch leads through the onboarding, a second one straight home',
  async ({ page }) => {
    await page.goto('/');
    await button(page, 'NEXT').click();
    await button(page, 'CONTINUE').click();
    await expectHome(page);

    // A reload keeps the browser's storage, so the app can know that the onboarding is done.
    await page.reload();
    await expectHome(page);
  },
);

journey('a start without internet continues once it is connected', async ({ page }) => {
  // The app is offline from its first moment, because the script runs before the app's own code.
  await page.addInitScript(() => {
    globalThis.standInSettings = { connection: 'offline' };
  });
  await page.goto('/');
  await expect(page.getByText('Please check your network connection')).toBeVisible();

  await page.evaluate(() => globalThis.standIns?.setConnection('online'));
  // Nobody taps anything here: the app has to notice the connection by itself.
  await expect(button(page, 'NEXT')).toBeVisible();
});

journey(
  'during maintenance a notice appears, and TRY AGAIN starts the app afterwards',
  async ({ page, backend }) => {
    // The fault lasts until behave is called, so the start can't succeed in between.
    await backend.misbehave({ path: '/marketplace', status: 500 });
    await page.goto('/');
    await button(page, 'OK').click();
    await expect(page.getByText('We are updating system')).toBeVisible();

    await backend.behave();
    await button(page, 'TRY AGAIN').click();
    await expect(button(page, 'NEXT')).toBeVisible();
  },
);

journey('if the car makers can’t be loaded, TRY AGAIN loads them', async ({ page, backend }) => {
  // Only the first request fails. TRY AGAIN therefore works without a call of behave.
  await backend.misbehave({ path: '/car-maker-list', status: 500, times: 1 });
  await page.goto('/');
  await button(page, 'OK').click();
  await button(page, 'TRY AGAIN').click();
  await expect(button(page, 'NEXT')).toBeVisible();
});

journey(
  'the home page opens even if the customer’s profile can’t be loaded',
  async ({ page, backend }) => {
    await startSignedIn(page, backend);
    await backend.misbehave({ path: '/customer/profile', status: 500 });
    await page.goto('/');
    await expectHome(page);
    // Without a profile the app doesn't go on to ask for the garage.
    expect(await backend.requests('/garage')).toEqual([]);
  },
);

journey('a refused app version shows UPDATE and opens no links', async ({ page, backend }) => {
  await backend.misbehave({ path: '/app/status', status: 406 });
  await page.goto('/');
  await expect(page.getByText('Current version no longer supported')).toBeVisible();
  await page.evaluate((url) => globalThis.standIns?.openLink(url), CONTACTS);
  // That nothing happens can't be awaited, so the test lets the time pass in which a link would
  // have opened, and 200 ms more.
  await page.waitForTimeout(LINK_TRANSITION_MS + 200);
  await expect(button(page, 'UPDATE')).toBeVisible();
  // The link hasn't made the app ask for its status a second time.
  expect(await backend.requests('/app/status')).toHaveLength(1);
});

journey('an overdue update has to be installed first', async ({ page, backend }) => {
  // The update is overdue once the waiting days are over: 1 January 2025 and 7 days make 8
  // January.
  const release = { releaseDate: '2025-01-01', appVersion: '9.0.0', waitingDays: 7 };
  await backend.setRemoteConfig({ config_app_release: release });
  await page.goto('/');
  await expect(page.getByText('There is a newer version available')).toBeVisible();
  await button(page, 'UPDATE').click();
  const opened = await page.evaluate(() => globalThis.standIns?.recorder.calls('links', 'open'));
  expect(opened).toEqual([['market://details?id=com.tarvel.shop']]);
  // The start stops at the notice, before the shop's data is requested.
  expect(await backend.requests('/marketplace')).toEqual([]);
});

journey('a link that opens the app is followed from the home page', async ({ page }) => {
  await page.goto(`/?link=${encodeURIComponent(CONTACTS)}`);
  await button(page, 'SKIP').click();
  await expect(contacts(page)).toBeVisible();
  expect(await crashLog(page)).not.toContain('secret');

  // The second tap lands where the home page has its cart.
  await stopClock(page);
  // The clock stands still during both taps, so the second one comes before any timer of the app
  // has run.
  await button(page, 'Close').dblclick();
  await page.clock.runFor(1000);
  await expectHome(page);
});

journey(
  'links and push notifications open their screens while the app runs',
  async ({ page, backend }) => {
    await startSignedIn(page, backend);
    await page.goto('/');
    await expectHome(page);
    await page.evaluate((url) => globalThis.standIns?.openLink(url), CONTACTS);
    await expect(contacts(page)).toBeVisible();

    // This function is sent to the browser, so it may use only its argument and globals, not
    // constants such as CART.
    const push = (url: string) => globalThis.standIns?.openPushMessage({ data: { url } });
    await page.evaluate(push, CART);
    await page.waitForTimeout(LINK_TRANSITION_MS + 200);
    // While the app is in front, a push message doesn't take the customer away from the current
    // screen.
    await expect(contacts(page)).toBeVisible();

    await page.evaluate(() => globalThis.standIns?.setInFront(false));
    // The same message, now with the app in the background, opens its screen.
    await page.evaluate(push, CART);
    await expect(contacts(page)).toBeHidden();
    await expect(button(page, 'Back')).toBeVisible();
    expect(await crashLog(page)).not.toContain('secret');
  },
);

journey('signing out closes the screens that need an account', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Menu').click();
  await button(page, 'Orders').click();
  await expect(search(page)).toBeVisible();

  await button(page, 'Menu').click();
  await button(page, 'Logout').click();
  // The orders screen was open when the customer signed out, and it has given way to the home
  // page.
  await expectHome(page);
  await expect(button(page, 'Sign in')).toBeVisible();
});

journey('a screen whose code can’t be fetched says so and can be tried again', async ({ page }) => {
  // The pattern leaves the changing part of the file name open, so it still matches after a new
  // build.
  await page.route('**/OnboardingStack-*.js', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByText('Please check your network connection')).toBeVisible();

  // The address is reachable again, but the screen appears only after TRY AGAIN, which has to
  // fetch the code anew.
  await page.unroute('**/OnboardingStack-*.js');
  await button(page, 'TRY AGAIN').click();
  await expect(button(page, 'NEXT')).toBeVisible();
});

journey('on a wide window the app stands in a phone-sized column', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/');
  const phone = page.locator('iframe');
  // The app runs in a frame here, so its buttons have to be looked up inside that frame and not in
  // the page.
  await expect(phone.contentFrame().getByRole('button', { name: 'NEXT' })).toBeVisible();
  expect((await phone.boundingBox())?.width).toBe(412);
});
