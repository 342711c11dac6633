import type { Page } from '@playwright/test';
import { seedIds } from '../backend/seeds/seedIds';
import { openCatalogue, parts } from './catalogueSteps';
import { button, goBackAgain } from './controls';
import { expect, journey } from './journey';

const { categories } = seedIds;

const tile = (page: Page, name: string) => page.getByRole('link', { name, exact: true });

journey('categories lead down to a part, and Back leads up again', async ({ page, backend }) => {
  await openCatalogue(page, backend, `/catalog/${categories.top}-brake-system/`);
  await tile(page, 'Brake Pads').tap();
  await expect(button(page, 'BRAKE PADS')).toBeVisible();
  await tile(page, 'Front Brake Pad Set').tap();
  await expect(parts(page)).not.toHaveCount(0);
  await parts(page).first().tap();
  await expect(parts(page)).toHaveCount(0);

  await button(page, 'Back').tap();
  await expect(button(page, 'FRONT BRAKE PAD SET')).toBeVisible();
  await goBackAgain(page);
  await expect(tile(page, 'Front Brake Pad Set')).toBeVisible();

  await button(page, 'FILTERS').tap();
  await button(page, 'CLOSE').tap();
  await expect(tile(page, 'Front Brake Pad Set')).toBeVisible();
  await button(page, 'Back').tap();
  await expect(tile(page, 'Disc Brakes')).toBeVisible();
  await expect(button(page, 'BRAKE SYSTEM')).toBeVisible();
});

journey('categories without parts for the chosen car show a notice', async ({ page, backend }) => {
  await openCatalogue(page, backend, '/catalog/3437-steering/');
  await button(page, 'FILTERS').tap();
  await button(page, /^Maruti Suzuki Alto/).tap();
  await expect(page.getByText(/^We're sorry, there are no parts for this car/)).toBeVisible();
  await expect(button(page, 'SERVICE KIT FOR Maruti Suzuki Alto')).toBeVisible();
});

journey(
  'a link whose category can’t be read opens an empty list that can be filtered',
  async ({ page, backend }) => {
    await openCatalogue(page, backend, '/catalog/brake-pads/');
    await expect(page.getByText(/^Please update the search conditions/)).toBeVisible();
    await expect(button(page, 'FILTERS')).toBeVisible();
  },
);
