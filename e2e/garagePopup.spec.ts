/*
 * Checks the popup behind the header's garage button: a car there starts a parts search, and MY
 * GARAGE leads on to the garage itself.
 */
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

journey('the header lists the customer’s cars to search parts for', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  const car = page.getByRole('button', { name: 'Garage', exact: true });
  await car.tap();
  await page.getByRole('button', { name: 'SEARCH PARTS' }).first().tap();
  // The tap returns before the request is sent, so the list is polled. Exactly one is expected,
  // and it must carry a numeric vehicle id.
  await expect.poll(() => backend.requests('/lookwell')).toHaveLength(1);
  const [search] = await backend.requests('/lookwell');
  expect(search?.path).toMatch(/vehicle=\d+/);
  await page.getByRole('button', { name: 'Close', exact: true }).tap();

  await car.tap();
  await page.getByRole('button', { name: 'MY GARAGE' }).tap();
  await expect(page.getByRole('button', { name: 'Search', exact: true })).toBeVisible();
  await expect(page.getByText('Alto', { exact: true })).toBeHidden();
});
