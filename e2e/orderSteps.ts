import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import { expect } from './journey';
import { startSignedIn } from './startSignedIn';

export const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });

/** An order's card in the list. Without a number, all cards. */
export const orderCard = (page: Page, number = '') =>
  page.getByRole('button', { name: `#${number}` });

export const orderTitle = (page: Page, number: string) =>
  page.getByRole('heading', { name: `Order #${number}` });

export const orderLink = ({ url }: BackendControl, order: string) =>
  `${url}/u/profile/order/list/order/show/${order}`;

/** Opens the app with a link to the list of orders, or to one of them. */
export async function openOrders(page: Page, backend: BackendControl, order?: string) {
  const link = order ? orderLink(backend, order) : `${backend.url}/u/profile/order/list`;
  await startSignedIn(page, backend, EMAILS.business);
  await page.goto(`/?link=${encodeURIComponent(link)}`);
  if (order) await expect(orderTitle(page, order)).toBeVisible();
}
