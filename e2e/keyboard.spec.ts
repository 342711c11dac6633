/*
 * Works parts of the app with the keyboard and checks where the focus is after a step. Each test
 * signs a customer in before it opens a page, then sends keys either to a named control or to
 * whatever has the focus. In the latter case a step relies on the focus that the step before it
 * left behind, so their order matters.
 */
import { seedIds } from '../backend/seeds/seedIds';
import { button } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

journey('the open side menu keeps the keyboard focus', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  const menu = button(page, 'Menu');
  await menu.focus();
  await page.keyboard.press('Tab');
  await expect(button(page, 'Home')).toBeFocused();
  await page.keyboard.press('Shift+Tab');

  // Shift+Tab has just brought the focus back to the menu button, so Enter is meant for that
  // button and has to open the menu.
  await page.keyboard.press('Enter');
  await expect(button(page, 'Logout')).toBeInViewport();
  await page.keyboard.press('Tab');
  await expect(button(page, 'Asha Nair')).toBeFocused();
  // The page behind the menu is out of reach.
  await page.getByLabel('Home', { exact: true }).focus();
  await expect(button(page, 'Asha Nair')).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();
  await expect(menu).toHaveCSS('outline', /2px/);
  // The rows of a closed menu are hidden, and `getByRole` skips hidden elements unless
  // `includeHidden` is set. Focusing such a row must have no effect.
  await page.getByRole('button', { name: 'Asha Nair', includeHidden: true }).focus();
  await expect(menu).toBeFocused();
});

journey('a sheet gives the focus back to where it was', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Menu').press('Enter');
  await button(page, 'Search by').press('Enter');
  await button(page, 'Car').press('Enter');

  const maker = page.getByRole('combobox', { name: 'Car Maker' });
  await maker.press(' ');
  await page.getByRole('radio', { name: 'Honda' }).first().press(' ');
  await expect(maker).toHaveText('Honda');
  await expect(maker).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(button(page, 'Menu')).toBeFocused();

  // The menu's row that had the focus is hidden now, so Tab starts at the first row.
  await page.keyboard.press('Enter');
  await expect(button(page, 'Logout')).toBeInViewport();
  await page.keyboard.press('Tab');
  await expect(button(page, 'Asha Nair')).toBeFocused();
});

journey('a link is followed with the Enter key', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  // The address is encoded below, so that its slashes and colon stay within the single `link`
  // parameter.
  const kit = `${backend.url}/vehicles/maker-1/line-1/car-${seedIds.modifications.swift}/oem_kit/`;
  await page.goto(`/?link=${encodeURIComponent(kit)}`);
  await page.getByRole('link', { name: 'Change Car' }).press('Enter');
  await expect(page.getByRole('dialog', { name: 'Select your Car' })).toBeVisible();
});
