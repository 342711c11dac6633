import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import type { Wishlist } from '../src/api/records/cart';
import { requestAs } from './checkoutSteps';

/** Creates a wishlist with parts in an account, without the app. Returns the wishlist's id. */
export async function makeWishlist(
  backend: BackendControl,
  email: string,
  name: string,
  partIds: number[] = [],
): Promise<number> {
  const response = await requestAs(backend, email, '/crm/wishlist', { name });
  const { id } = (await response.json()) as Wishlist;
  await requestAs(backend, email, '/crm/wishlist/parts/add', { identifier: id, partIds });
  return id;
}

export async function readPartIds(backend: BackendControl, email: string, id: number) {
  const response = await requestAs(backend, email, `/crm/wishlist/${id}`);
  return ((await response.json()) as Wishlist).partIds;
}

/** Opens the app with the link under which a list is shared. */
export const openWishlist = (page: Page, { url }: BackendControl, id: number) =>
  page.goto(`/?link=${encodeURIComponent(`${url}/wishlist/shared/${id}/`)}`);

export const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true });

export async function chooseWishlist(page: Page, name: string) {
  await page.getByRole('combobox').tap();
  await page.getByText(name, { exact: true }).last().tap();
  await page.getByRole('combobox').getByText(name).waitFor();
}
