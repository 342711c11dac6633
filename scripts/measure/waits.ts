import type { Page } from '@playwright/test';
import type { BackendControl } from '../../backend/BackendControl';
import { EMAILS } from '../../backend/seeds/customers';
import { FIRST_PART_ID } from '../../backend/seeds/parts';
import { button, tapUntil } from '../../e2e/controls';
import { requestAs, fillCart } from '../../e2e/checkoutSteps';
import { startSignedIn } from '../../e2e/startSignedIn';
import type { Figure } from './Figure';
import { withApp } from './withApp';

/**
 * Records the longest time for which a tap had to wait: for its own effect to be painted, or for a long task
 * that was running.
 */
function watchWaits() {
  const wait = { longest: 0 };
  const observer = new PerformanceObserver((list) => {
    wait.longest = Math.max(wait.longest, ...list.getEntries().map(({ duration }) => duration));
  });
  const events = { type: 'event', durationThreshold: 16 };
  observer.observe(events);
  observer.observe({ type: 'longtask' });
  return wait;
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
const partIds = (count: number) => numbers(count).map((number) => FIRST_PART_ID + 20 + number);

interface LongList {
  name: string;
  fill: (backend: BackendControl) => Promise<unknown>;
  use: (page: Page) => Promise<void>;
}

const LONG_LISTS: LongList[] = [
  {
    name: 'a cart of 100 lines',
    fill: (backend) =>
      fillCart(
        backend,
        EMAILS.plain,
        Object.fromEntries(partIds(100).map((partId) => [10 * partId, 1])),
      ),
    async use(page) {
      await button(page, /^Cart, /).tap();
      await button(page, 'Increase quantity').first().tap();
      await page.getByText('Product quantity was updated').waitFor();
      await button(page, 'Remove from cart').nth(1).tap();
      await page.getByText('Product was removed from cart').waitFor();
    },
  },
  {
    name: 'a wishlist of 500 parts',
    fill: (backend) =>
      requestAs(backend, EMAILS.plain, '/crm/wishlist/parts/add', {
        identifier: 'default',
        partIds: partIds(500),
      }),
    async use(page) {
      const boxes = page.getByRole('checkbox');
      await button(page, /^Wishlists/).tap();
      await tapUntil(button(page, /^My wishlist/), button(page, 'Table'));
      await button(page, 'Table').tap();
      await boxes.nth(1).tap();
      await boxes.first().tap();
      await page.getByText(/^Selected 50\d parts/).waitFor();
      await page.getByPlaceholder('Search by Part Name').pressSequentially('pad');
      await button(page, 'Cards').tap();
    },
  },
  {
    name: 'a list of 400 options',
    fill: (backend) => {
      const items = numbers(400).map((id) => ({ id, name: `Line ${id}`, slug: `line-${id}` }));
      return backend.misbehave({ path: '/model-line-list', body: { items } });
    },
    async use(page) {
      const choose = async (list: string, option: string) => {
        await page.getByRole('combobox', { name: list }).tap();
        await page.getByRole('radio', { name: option, exact: true }).first().tap();
        await page.getByRole('radio').first().waitFor({ state: 'hidden' });
      };
      await button(page, 'Car').tap();
      await choose('Car Maker', 'Kia');
      await choose('Model Line', 'Line 1');
      await choose('Model Line', 'Line 10');
    },
  },
];

const timeLongestWait = ({ fill, use }: LongList) =>
  withApp(async (page, backend) => {
    await fill(backend);
    await startSignedIn(page, backend);
    await page.goto('/');
    await page.getByRole('link', { name: 'Brake System' }).waitFor();
    const wait = await page.evaluateHandle(watchWaits);
    await use(page);
    return (await wait.jsonValue()).longest;
  });

export async function measureWaits(): Promise<Figure[]> {
  const figures: Figure[] = [];
  for (const list of LONG_LISTS) {
    const value = await timeLongestWait(list);
    figures.push({ name: `A tap waits in ${list.name}`, value, unit: 'ms', target: 100 });
  }
  return figures;
}
