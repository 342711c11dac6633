/*
 * Follows tarvel points from the offer to their use: buying them on the profile page, reading
 * their history, and spending them on masked part numbers and number plates. A purchase runs in
 * two steps, a request for the bundle and then a payment sheet. The journeys break the first
 * through `backend.misbehave` and steer the second through `setPayment`, which must be called
 * before PURCHASE is pressed. The outcome is read from a toast and from what the page shows
 * afterwards.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import type { PaymentChoice } from '../src/platform/standIns.web';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

const NOT_PAID = 'Payment was not complete';
const PAID = 'Payment was complete!';

/** Sets how all payment sheets end from now on. */
const setPayment = (page: Page, answer: PaymentChoice) =>
  page.evaluate((next) => globalThis.standIns?.setPayment(next), answer);

async function openProfile(page: Page, backend: BackendControl, email = EMAILS.business) {
  await startSignedIn(page, backend, email);
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, 'Profile').tap();
}

async function openMaskedPart(page: Page, backend: BackendControl) {
  await page.goto('/');
  // The menu shows that the app has started. A link handed over earlier might find nobody to
  // handle it.
  await expect(button(page, 'Menu')).toBeVisible();
  const url = `${backend.url}/catalog/part-filter-${seedIds.parts.withMaskedNumber}/`;
  await page.evaluate((link) => globalThis.standIns?.openLink(link), url);
}
/**
 * Matches a number whose middle is replaced by three dots, such as "ab...yz".
 */
const maskedNumber = (page: Page) => button(page, /^Show the part number \w+\.\.\.\w+$/);

journey('points are bought on the profile page', async ({ page, backend }) => {
  await openProfile(page, backend);
  await expect(page.getByText('27 Points')).toBeVisible();
  await page.getByRole('combobox', { name: 'Points to buy' }).tap();
  await page.getByText('60 points - ₹249').last().tap();

  // Hits the first round of the loop: the answer there is "Pay", but the purchase fails before a
  // sheet can use it. So three different causes end in the same toast.
  await backend.misbehave({ path: '/purchase-bundle', status: 500, times: 1 });
  for (const answer of ['Pay', 'Cancel', 'Fail'] as const) {
    await setPayment(page, answer);
    await tapUntil(button(page, 'PURCHASE'), toast(page, NOT_PAID));
    // Dismisses the toast, so that the next round can't mistake the old one for its own.
    await toast(page, NOT_PAID).tap();
    await expect(toast(page, NOT_PAID)).toBeHidden();
  }
  await setPayment(page, 'Pay');
  await tapUntil(button(page, 'PURCHASE'), toast(page, PAID));
  // 27 points and the bundle of 60 make 87, so none of the three failed rounds added any.
  await expect(page.getByText('87 Points')).toBeVisible();
});

journey('a purchase opens no payment sheet once its page is left', async ({ page, backend }) => {
  await openProfile(page, backend);
  await expect(page.getByText('27 Points')).toBeVisible();
  await backend.misbehave({ path: '/purchase-bundle', isHeld: true });
  await button(page, 'PURCHASE').tap();
  // The page may be left only after the request has gone out, otherwise there would be no purchase
  // to interrupt.
  await expect.poll(() => backend.requests('/purchase-bundle')).toHaveLength(1);
  await button(page, 'Check usage history').tap();
  await expect(page.getByText('Points usage')).toBeVisible();
  await backend.behave();
  // The toast marks the end of the purchase. Only after it does the missing sheet mean that none
  // will open.
  await expect(toast(page, NOT_PAID)).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'Razorpay (test)' })).toBeHidden();
});

journey('the points history is sorted, paged and filtered by date', async ({ page, backend }) => {
  await openProfile(page, backend);
  await button(page, 'Check usage history').tap();
  await expect(page.getByText('Points usage')).toBeVisible();
  const purchases = page.getByText('Bought 20 points');
  // The number of these rows on the visible page serves as a fingerprint of the sorting: 1 at
  // first, 3 once they are sorted together.
  await expect(purchases).toHaveCount(1);
  await button(page, 'Sort by Credits Changed').tap();
  await expect(purchases).toHaveCount(3);
  await button(page, 'Page 3').tap();
  await expect(purchases).toHaveCount(0);
  // Sorting from page 3 must bring the purchases back into view, so the table can't stay on a page
  // without them.
  await button(page, 'Sort by Credits Changed').tap();
  await expect(purchases).toHaveCount(3);

  // The Swedish locale writes dates as year-month-day, the same form that `setDay` gets below and
  // the button shows.
  const weekAgo = new Date(Date.now() - 7 * 24 * 60 * 60 * 1000).toLocaleDateString('sv');
  // Sets the day before the button is tapped, because the day picker answers with it.
  await page.evaluate((day) => globalThis.standIns?.setDay(day), weekAgo);
  await button(page, /^From /).tap();
  await button(page, 'APPLY').tap();
  // A week of history fits on one page, so the second page disappears.
  await expect(button(page, 'Page 2')).toBeHidden();
  await expect(button(page, `From ${weekAgo}`)).toBeVisible();
  // The end now lies years before the start, a range that can't contain anything.
  await page.evaluate(() => globalThis.standIns?.setDay('2020-02-01'));
  await button(page, /^To /).tap();
  await tapUntil(button(page, 'APPLY'), page.getByText('No history'));

  // Has no `times`, so every attempt fails until `behave()`.
  await backend.misbehave({ path: '/balance-history', status: 500 });
  await tapUntil(button(page, 'APPLY'), page.getByText('The test asked for it'));
  // An error must not look like an empty history.
  await expect(page.getByText('No history')).toBeHidden();
  await backend.behave();
  await tapUntil(button(page, 'TRY AGAIN'), page.getByText('No history'));
});

journey('a masked part number is shown once it is paid for', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await openMaskedPart(page, backend);
  await maskedNumber(page).tap();
  // The app first reloads the part: the number may have been paid for on another device.
  await expect(page.getByText(/^With points you search by number plate/)).toBeVisible();
  await page.getByRole('radio', { name: '60 points - ₹249' }).tap();
  await setPayment(page, 'Cancel');
  await button(page, 'PURCHASE').tap();
  await expect(toast(page, NOT_PAID)).toBeVisible();
  // The offer closes after a cancelled payment, so the later steps have to open it again.
  await expect(page.getByRole('radio')).toHaveCount(0);

  // The share icon offers the points, too.
  await button(page, 'Share').tap();
  await button(page, 'CLOSE').tap();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await setPayment(page, 'Pay');
  await maskedNumber(page).tap();
  await button(page, 'PURCHASE').tap();
  await expect(toast(page, PAID)).toBeVisible();
  // The number is revealed right after the payment, without another tap on the masked one.
  await expect(button(page, 'Copy the part number')).toBeVisible();
  await expect(maskedNumber(page)).toBeHidden();
});

journey('where no points are on sale, nothing offers to buy them', async ({ page, backend }) => {
  const body = { tarvelPointsBalance: 4, rechargeBundles: [] };
  // Replaces the balance with one that has points but no bundles, which applies to the profile and
  // to the part page alike.
  await backend.misbehave({ path: '/billing/balance', body });
  await openProfile(page, backend, EMAILS.plain);
  await expect(page.getByText('4 Points')).toBeVisible();
  await expect(button(page, 'PURCHASE')).toBeHidden();

  await openMaskedPart(page, backend);
  await maskedNumber(page).tap();
  await expect(page.getByText('No points are on sale at the moment.')).toBeVisible();
  await expect(button(page, 'PURCHASE')).toBeHidden();
});

journey('a guest is asked to sign in for a masked part number', async ({ page, backend }) => {
  await startAsGuest(page);
  await openMaskedPart(page, backend);
  await page.getByPlaceholder('Pincode', { exact: true }).fill('682031');
  await maskedNumber(page).tap();
  await expect(page.getByText('You should be signed in to see this part number')).toBeVisible();
  await button(page, 'SIGN IN').tap();
  await expect(page.getByPlaceholder('Enter Email or Phone number')).toBeVisible();
});

journey('a number plate that needs points is found after payment', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  // Used twice, since the search has to be made again after the payment. The first run ends at the
  // offer of points, the second one at the car.
  const search = async () => {
    await button(page, 'Number Plate').last().tap();
    await page.getByLabel('Number plate', { exact: true }).fill(seedIds.plates.needingPoints);
    await page.keyboard.press('Enter');
  };
  await search();
  await setPayment(page, 'Pay');
  await button(page, 'PURCHASE').tap();
  await expect(toast(page, PAID)).toBeVisible();
  await search();
  await expect(button(page, /^Remove Maruti Suzuki Swift/)).toBeVisible();
});
