import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { button } from './controls';
import { expect } from './journey';

export const usernameField = (page: Page) => page.getByPlaceholder('Enter Email or Phone number');
export const passwordField = (page: Page) => page.getByPlaceholder('Password', { exact: true });

/** Opens the sign-in screen, and submits the username. */
export async function enterUsername(page: Page, username: string) {
  await button(page, 'Sign in').first().tap();
  await usernameField(page).fill(username);
  await page.keyboard.press('Enter');
}

/** The sign-in screen is closed, and the header shows the garage, which only customers have. */
export async function expectSignedIn(page: Page) {
  await expect(usernameField(page)).toBeHidden();
  await expect(button(page, /^Garage/)).toBeVisible();
}

/** Sends a request to the authentication service without the app, as from another device. */
export const requestIdentity = (backend: BackendControl, operation: string, body: object) =>
  fetch(`${backend.url}/identity/${operation}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });

/** Aborts all requests whose URL contains `path`. The returned function lets them through again. */
export async function disconnect(page: Page, path: string) {
  const url = `**${path}**`;
  await page.route(url, (route) => route.abort());
  return () => page.unroute(url);
}
