/*
 * Guards the app's first load: the total size of the scripts named in the start page, and the
 * recovery when shared code fails to load.
 */
import { expect, journey } from './journey';

/** In kB, compressed. What the first screen can do without is loaded by an `import()` later. */
const LIMIT = 420;

journey('the code that the first screen needs stays below the limit', async ({ request }) => {
  const page = await (await request.get('/')).text();
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path = '']) => path);
  const responses = await Promise.all(scripts.map((path) => request.head(path)));
  const sizes = responses.map((response) => Number(response.headers()['content-length']) / 1024);
  // Without a start value, `reduce` throws on an empty list, so the check can't pass when no
  // script tag was found.
  expect(sizes.reduce((sum, size) => sum + size)).toBeLessThan(LIMIT);
});

journey('if the shared code can’t be loaded, TRY AGAIN loads it', async ({ page }) => {
  await page.route('**/__common-*.js', (route) => route.abort());
  await page.goto('/');
  await page.getByRole('button', { name: 'TRY AGAIN' }).waitFor();

  // Lift the block first, or the retry would fail too.
  await page.unroute('**/__common-*.js');
  await page.getByRole('button', { name: 'TRY AGAIN' }).click();
  await expect(page.getByRole('button', { name: 'NEXT' })).toBeVisible();
});
