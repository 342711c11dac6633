/*
 * Tests the side menu as a guest, as a customer and as the business customer. Each test opens the
 * menu, taps rows in it and recognises the screen that follows by a button in its header, such as
 * "Back" or "Search". Since a chosen row closes the menu, openMenu has to run again before the
 * next choice.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { expect, journey } from './journey';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

/**
 * Without exact, a name would also match as part of a longer one. Buttons outside the menu, such
 * as "Back" and "Search", are found in the same way.
 */
const row = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openMenu(page: Page) {
  await row(page, 'Menu').tap();
  // An element outside the screen's edge still counts as visible, so only toBeInViewport tells
  // that the menu has slid in.
  await expect(page.getByRole('link', { name: 'Instagram' })).toBeInViewport();
}

journey('a guest follows campaign links, and submenus stay open', async ({ page, backend }) => {
  // The setting has to be in place before the app starts. The links below must work although this
  // one is no valid address.
  await backend.setRemoteConfig({ config_faq_link: 'mistyped' });
  await startAsGuest(page);
  await page.goto('/');
  await openMenu(page);
  await expect(row(page, 'Orders')).toBeHidden();
  await expect(row(page, 'Logout')).toBeHidden();
  await expect(row(page, 'Diwali Sale')).toBeHidden();

  await row(page, 'Bargains').tap();
  await row(page, 'Damaged Boxes').tap();
  await expect(row(page, 'Back')).toBeInViewport();
  // The recorded requests are turned into one string, so "damaged" is found wherever it stands in
  // them. The poll allows for a request that arrives after the screen has opened.
  await expect.poll(() => backend.requests('/catalog/').then(JSON.stringify)).toContain('damaged');

  await openMenu(page);
  // The row is there without another tap on "Bargains", so the submenu has stayed open.
  await expect(row(page, 'Damaged Boxes')).toBeVisible();
  await row(page, 'Monsoon Offers').tap();
  await expect(row(page, 'Close')).toBeVisible();
});

journey('a customer opens the orders from the menu, and signs out', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await openMenu(page);
  await expect(row(page, 'Asha Nair')).toBeVisible();
  await row(page, 'Orders').tap();
  await expect(row(page, 'Search')).toBeVisible();

  await openMenu(page);
  await row(page, 'Logout').tap();
  await expect(page.getByText('You have been successfully logged out')).toBeVisible();
  // The orders screen has a search button in its header; its absence shows that signing out has
  // left that screen.
  await expect(row(page, 'Search')).toBeHidden();
  await openMenu(page);
  await expect(row(page, 'Asha Nair')).toBeHidden();
  await row(page, 'Sign In').tap();
  await expect(row(page, 'Search')).toBeVisible();
});

journey('the menu offers "Remove Account" only if it is allowed', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  await page.goto('/');
  await openMenu(page);
  await row(page, 'Legal & Others').tap();
  await expect(row(page, 'Remove Account')).toBeHidden();
  // This tap needs the opened submenu, so the row checked above was missing from an open list.
  await row(page, 'FAQs').tap();
  // The menu closes by sliding away and its rows may stay in the page, hence the check of the
  // viewport.
  await expect(row(page, 'Legal & Others')).not.toBeInViewport();
});
