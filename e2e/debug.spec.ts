/*
 * Opens the debug screen by pressing the version in the side menu six times, and checks what it
 * shows and what it changes. The first test compares the screen with the saved credentials; the
 * second sets a debug level and reads it from a request's header.
 */
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

journey(
  'the sixth press on the version opens the debug screen, which gives no secret away',
  async ({ page, backend }) => {
    await startSignedIn(page, backend);
    await page.goto('/');
    await page.getByRole('button', { name: 'Menu' }).tap();
    const version = page.getByText('(build');
    // Five presses must not be enough; the screen is checked to be closed before the sixth.
    for (let presses = 0; presses < 5; presses++) await version.tap();
    const title = page.getByRole('heading', { name: 'Debug Info' });
    await expect(title).toBeHidden();
    await version.tap();
    await expect(title).toBeVisible();

    const saved = await page.evaluate(() => localStorage.getItem('secure\\credentials'));
    // With nothing saved, access_token is undefined and the slice below throws, so the test cannot
    // pass without a real session.
    const { access_token }: { access_token: string } = JSON.parse(saved ?? '{}');
    // Found by its last six characters: a token ending in abc123 must appear as asterisks followed
    // by abc123.
    const token = page.getByText(access_token.slice(-6));
    await expect(token).toHaveText(/^\*+.{6}$/);
    await token.click();
    await page.getByText('com.tarvel.shop').click();
    await expect(page.getByRole('alert')).toHaveText('Bundle ID copied to clipboard!');
  },
);

journey('the chosen debug level goes along with each request', async ({ page, backend }) => {
  await backend.setRemoteConfig({ flag_debug_mode: 1 });
  await startSignedIn(page, backend);
  await page.goto('/');
  await page.getByRole('button', { name: 'Menu' }).tap();
  for (let presses = 0; presses < 6; presses++) await page.getByText('(build').tap();
  await expect(page.getByText('1 (firebase)')).toBeVisible();

  const getSentLevel = async () => {
    await backend.forgetRequests();
    // The reload makes the app start anew, so the header shows that the level was kept, not just
    // applied. Older requests are forgotten first, or one with the former level could be read.
    await page.reload();
    await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
    const [request] = await backend.requests('/car-maker-list');
    return request?.headers['x-debug'];
  };
  await page.getByRole('button', { name: '2', exact: true }).tap();
  // The level chosen by hand takes the place of the 1 from the remote config.
  await expect(page.getByText('1 (firebase)')).toBeHidden();
  expect(await getSentLevel()).toBe('2');
});
