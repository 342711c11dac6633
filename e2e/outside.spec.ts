/*
 * Exercises the parts that reach outside the app on a gallery page: the web view, the map and the
 * dialogs. The page prints the current state into elements with test ids, and the journeys compare
 * that text after each action. The web view's site is partly replaced by a page of links defined
 * here.
 */
import { expect, journey } from './journey';

journey.use({ webRoot: 'dist/gallery' });

const SITE = 'https://tarvel.example';

/**
 * Served as `/pages/static/links/`, so the relative link `../next/` leads to
 * `/pages/static/next/`.
 */
const LINKS = `
  <a href="../next/">Next page</a>
  <a href="/catalog/part-p-7/">A part</a>
  <a href="${SITE}/brands/" target="_blank">Redirect to a section</a>
  <form action="/pages/static/found/"><input name="q" value="oil" /><button>Find</button></form>`;

journey('a web view asks before it follows a link, and goes back', async ({ page }) => {
  await page.route('**/sites/tarvel.example/pages/static/links/', (route) =>
    route.fulfill({ body: LINKS, contentType: 'text/html' }),
  );
  await page.goto('/?page=outside');
  const site = page.frameLocator('iframe');
  const address = page.getByTestId('address');
  const refused = page.getByTestId('refused');

  await site.getByText('A part').tap();
  // A refused link is reported with its full address, while the web view stays where it was.
  await expect(refused).toHaveText(`${SITE}/catalog/part-p-7/`);
  await expect(address).toHaveText(`${SITE}/pages/static/links/`);

  await site.getByText('Next page').tap();
  await expect(address).toHaveText(`${SITE}/pages/static/next/`);
  await expect(site.getByRole('heading')).toHaveText('Next');
  await page.getByRole('button', { name: 'BACK' }).tap();
  await expect(address).toHaveText(`${SITE}/pages/static/links/`);

  await site.getByRole('button', { name: 'Find' }).tap();
  // The form has no method, so it is sent as GET and its field ends up in the query.
  await expect(address).toHaveText(`${SITE}/pages/static/found/?q=oil`);
  await page.getByRole('button', { name: 'RUN A SCRIPT' }).tap();
  await expect(address).toHaveText(`${SITE}/pages/static/script/`);
});

journey('dragging the map moves its region by the same distance', async ({ page }) => {
  await page.goto('/?page=outside');
  const state = page.getByTestId('map');
  await expect(state).toHaveText('moved 18.5204, 73.8567');
  const box = await page.getByLabel('Map', { exact: true }).boundingBox();
  if (!box) throw new Error('There is no map');
  await page.mouse.move(box.x + 150, box.y + 150);
  await page.mouse.down();
  // The pointer moves 50 pixels left and 30 down. The region moves by 0.0001 degrees per pixel:
  // longitude 73.8567 + 0.0050 = 73.8617, latitude 18.5204 + 0.0030 = 18.5234.
  await page.mouse.move(box.x + 100, box.y + 180, { steps: 5 });
  await page.mouse.up();
  await expect(state).toHaveText('dragged 18.5234, 73.8617');
  await page.getByRole('button', { name: 'PUNE' }).tap();
  await expect(state).toHaveText('moved 18.5204, 73.8567');
});

journey('each dialog returns what was pressed in it', async ({ page }) => {
  await page.goto('/?page=outside');
  const answer = page.getByTestId('answer');
  await page.getByRole('button', { name: 'RAZORPAY' }).tap();
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('₹1,450.00');
  await sheet.getByRole('button', { name: 'Pending' }).tap();
  await expect(answer).toContainText('pay_pending_');
  await page.getByRole('button', { name: 'PAYTM' }).tap();
  await sheet.getByRole('button', { name: 'Cancel' }).tap();
  await expect(answer).toContainText('Cancel');
  await page.getByRole('button', { name: 'DAY' }).tap();
  await page.getByLabel('Day', { exact: true }).fill('2026-03-04');
  await sheet.getByRole('button', { name: 'OK' }).tap();
  // The answer is printed with its quotes, which shows that the dialog returned a string.
  await expect(answer).toHaveText('"2026-03-04"');
  await page.getByRole('button', { name: 'QUESTION' }).tap();
  await sheet.getByRole('button', { name: 'OPEN SETTINGS' }).tap();
  await expect(answer).toHaveText('"OPEN SETTINGS"');
});
