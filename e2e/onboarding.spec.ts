/*
 * Checks what ends the onboarding: seeing its second slide, or skipping it. The first test plants
 * an unfinished onboarding for a signed-in customer and reloads the page to see what was
 * remembered. The second starts as a new guest and reads the recorded calls.
 */
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';
import { stopClock } from './stopClock';

journey(
  'the onboarding signs the customer out, and is shown until its second slide was seen',
  async ({ page, backend }) => {
    await startSignedIn(page, backend);
    await page.addInitScript(() => {
      // This script runs again on every reload, while `sessionStorage` survives it. Without the
      // mark, each reload would set `onboarding` back to false, and the last check would fail.
      const isFirstPage = !sessionStorage.getItem('started');
      if (isFirstPage) localStorage.setItem('root\\user', '{"onboarding":false}');
      sessionStorage.setItem('started', 'yes');
    });
    const next = page.getByRole('button', { name: 'NEXT' });
    const proceed = page.getByRole('button', { name: 'CONTINUE' });
    await page.goto('/');
    await expect(next).toBeVisible();

    await page.reload();
    await expect(next).toBeVisible();
    await stopClock(page);
    // The second tap lands on the button of the second slide.
    await next.dblclick();
    await page.clock.runFor(1000);
    await expect(proceed).toBeVisible();
    await page.clock.resume();

    // CONTINUE was never tapped: having seen the second slide has to be enough.
    await page.reload();
    await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  },
);

journey('skipping the onboarding still resumes in-app messages', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'SKIP' }).tap();
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  // This function runs in the page, so it can use only the page's globals.
  const resumed = () =>
    globalThis.standIns?.recorder.calls('cleverTap', 'resumeInAppNotifications');
  expect(await page.evaluate(resumed)).toHaveLength(1);
});
