import type { Page } from '@playwright/test';
import { expect } from './journey';

export const BOLERO = {
  'Car Maker': 'Mahindra',
  'Model Line': 'Bolero',
  Year: '2015',
  Modification: /1.5 DI AC/,
};

/** Chooses one row in each of the dropdowns that lead to a car. */
export async function pickCar(page: Page, rows: Record<string, string | RegExp>) {
  for (const [field, name] of Object.entries(rows)) {
    await page.getByRole('combobox', { name: field }).tap();
    await page.getByRole('radio', { name, exact: true }).first().tap();
    await expect(page.getByRole('radio')).toHaveCount(0);
  }
}
