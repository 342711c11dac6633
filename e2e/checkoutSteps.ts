import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { PASSWORD } from '../backend/seeds/customers';
import type { Session } from '../src/platform/auth.web';
import { button } from './controls';
import { expect } from './journey';

/** Sends a request to the customer API in the name of a customer, without the app. */
export async function requestAs(
  { url }: BackendControl,
  email: string,
  path: string,
  body?: object,
) {
  const send = (endpoint: string, content: object | undefined, token = '') =>
    fetch(url + endpoint, {
      method: content ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json', ...(token && { Authorization: token }) },
      body: content && JSON.stringify(content),
    });
  const credential = { providerId: 'password', email, password: PASSWORD };
  const session = (await (await send('/identity/sign-in', { credential })).json()) as Session;
  const token = `Bearer ${session.idToken.token}`;
  return send(`/marketplace/v1/customer/api${path}`, body, token);
}

/** Puts offers into the cart of an account: each one's id with its quantity. */
export const fillCart = (backend: BackendControl, email: string, offers: Record<number, number>) =>
  requestAs(backend, email, '/checkout/sync-cart', { offers });

/** Opens an entry of the side menu. The header's icons of the same name are skipped: they have no text. */
export async function openFromMenu(page: Page, entry: string) {
  await button(page, 'Menu').last().tap();
  await button(page, entry).filter({ hasText: entry }).last().tap();
}

/** Starts the app with a filled cart, and goes to the payment step. */
export async function goToPayment(page: Page) {
  await page.goto('/');
  await button(page, /^Cart, /).tap();
  // A long cart has a second button at the foot of the screen.
  await button(page, 'PROCEED TO CHECKOUT').last().tap();
  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  await expect(button(page, /^PLACE ORDER/)).toBeVisible();
}
