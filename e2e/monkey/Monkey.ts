import type { Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../../backend/seeds/customers';
import { seededRandom } from '../../backend/seeds/seededRandom';
import { seedIds } from '../../backend/seeds/seedIds';
import { drag, swipe } from '../drag';
import { lookAtScreen, type Control } from './lookAtScreen';

const { categories, parts } = seedIds;

const LINKS = [
  '/',
  '/u/signin',
  '/checkout/cart/',
  '/profile/order/list',
  '/u/profile/returns/list',
  '/u/profile/wishlist/',
  '/pages/static/contacts/',
  '/best_offers/',
  `/catalog/${categories.lowest}-any/`,
  `/catalog/${categories.top}-any/`,
  `/catalog/part-any-${parts.ordinary}/`,
];

/** The texts to type into a field, by its name. All other fields get one of `ANYTHING`. */
const TEXTS: [RegExp, string[]][] = [
  [/email|phone/i, [...Object.values(EMAILS), '9847012345', 'nobody']],
  [/password/i, [PASSWORD, PASSWORD, 'wrong']],
  [/pin|postal/i, ['682031', '110014', '000000']],
  [/quantity/i, ['2', '0', '-1', '99999999']],
];
/** The buttons that lead to an order. They are pressed more often than others. */
const TEMPTING = /^(ADD TO CART|BUY NOW|PROCEED.*|CONTINUE|PLACE ORDER.*|PAY NOW.*|CONFIRM|Pay)$/;
const ANYTHING = ['brake pads', 'MH12AB1234', '7', ' ', '🔧🔧🔧', '"><b>%00', 'long '.repeat(60)];

/** The longest pause within a double tap. */
const DOUBLE_TAP_MS = 350;

/** The share of each action, in percent. */
const HABITS = {
  tap: 66,
  doubleTap: 12,
  tapAndLeave: 6,
  drag: 5,
  swipe: 2,
  goBack: 4,
  openLink: 4,
  restart: 1,
};
type Habit = keyof typeof HABITS;

/** Uses the app at random. On the same screens, the same seed makes the same choices. */
export class Monkey {
  /** The actions so far, with the backend's faults, the newest last. */
  readonly trail: string[] = [];
  ordersConfirmed = 0;
  private readonly taps = new Map<string, number>();
  private choices = 0;

  constructor(
    private readonly page: Page,
    private readonly seed: number,
  ) {}

  chance = () => seededRandom(this.seed, this.choices++);

  /** Returns a random entry. An entry of twice the weight is picked twice as often. */
  pick<T>(list: readonly T[], weigh: (entry: T) => number = () => 1): T | undefined {
    let remaining = this.chance() * list.reduce((sum, entry) => sum + weigh(entry), 0);
    return list.find((entry) => (remaining -= weigh(entry)) < 0);
  }

  async act(): Promise<void> {
    const habit = this.pick(Object.keys(HABITS) as Habit[], (name) => HABITS[name]) ?? 'tap';
    await this[habit]();
    // Mostly a very short pause, now and then one of up to 800 ms.
    await this.page.waitForTimeout(this.chance() ** 4 * 800);
  }

  private async tap(times = 1) {
    const { controls } = await lookAtScreen(this.page);
    // Prefer the buttons that lead to an order, and then those that were tapped least.
    const control = this.pick(controls, ({ name }) =>
      TEMPTING.test(name) ? 10 : 1 / (1 + (this.taps.get(name) ?? 0)) ** 2,
    );
    if (!control) return;
    const { name, x, y, isField } = control;
    this.taps.set(name, (this.taps.get(name) ?? 0) + 1);
    if (name.startsWith('PLACE ORDER')) this.ordersConfirmed++;
    this.trail.push(`${times > 1 ? 'double-taps' : 'taps'} "${name.slice(0, 60)}"`);
    // The second tap meets whatever has come up there by then.
    const pause = this.chance() * DOUBLE_TAP_MS;
    for (let time = 0; time < times; time++) {
      if (time > 0) await this.page.waitForTimeout(pause);
      await this.page.touchscreen.tap(x, y);
    }
    if (isField) await this.type(control);
  }

  private doubleTap = () => this.tap(2);

  /** Leaves the screen while requests that the tap has started are still pending. */
  private async tapAndLeave() {
    await this.tap();
    await (this.chance() < 0.5 ? this.goBack() : this.openLink());
  }

  private async type({ name }: Control) {
    const [, texts = ANYTHING] = TEXTS.find(([fieldName]) => fieldName.test(name)) ?? [];
    const text = this.pick(texts) ?? '';
    this.trail.push(`types "${text.slice(0, 30)}"`);
    await this.page.keyboard.press('Control+A');
    await this.page.keyboard.insertText(text);
    if (this.chance() < 0.7) await this.page.keyboard.press('Enter');
  }

  private async drag() {
    this.trail.push('drags');
    await drag(this.page, 200 + this.chance() * 500, 200 + this.chance() * 500);
  }

  private async swipe() {
    this.trail.push('swipes');
    await swipe(this.page, 150 + this.chance() * 600);
  }

  private async goBack() {
    this.trail.push('goes back');
    await this.page.keyboard.press('Escape');
  }

  private async openLink() {
    const link = this.pick(LINKS) ?? '/';
    this.trail.push(`opens ${link}`);
    await this.page.evaluate((path) => standIns?.openLink(location.origin + path), link);
  }

  private async restart() {
    this.trail.push('starts the app again');
    await this.page.reload();
  }
}
