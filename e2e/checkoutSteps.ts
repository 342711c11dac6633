import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { PASSWORD } from '../backend/seeds/customers';
import type { Session } from '../src/platform/auth.web';
import { button } from './controls';
import { expect } from './journey';

/** Asks the customer API for somebody, without the app. */
export async function askAs({ url }: BackendControl, email: string, path: string, body?: object) {
  const send = (address: string, content: object | undefined, token = '') =>
    fetch(url + address, {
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
  askAs(backend, email, '/checkout/sync-cart', { offers });

/** A row of the menu. The header's icons of the same name have no text. */
export async function openFromMenu(page: Page, entry: string) {
  await button(page, 'Menu').last().tap();
  await button(page, entry).filter({ hasText: entry }).last().tap();
}

/** Brings a full cart to the step where she says how to pay. */
export async function goToPayment(page: Page) {
  await page.goto('/');
  await button(page, /^Cart, /).tap();
  // A long cart has a second one at the foot of the screen.
  await button(page, 'PROCEED TO CHECKOUT').last().tap();
  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  await expect(button(page, /^PLACE ORDER/)).toBeVisible();
}
