import { startAsGuest } from '../../e2e/startAsGuest';
import type { Figure } from './Figure';
import { withApp } from './withApp';

/** How many times slower than this machine a cheap phone is. */
const SLOWDOWN = 4;

/** XPaths of a control and of what appears when the app reacts to a tap on it. */
interface Reaction {
  control: string;
  effect: string;
}
const ONBOARDING: Reaction = { control: '//*[text()="NEXT"]', effect: '//*[text()="CONTINUE"]' };
/** The open menu makes everything below it inert. */
const HOME: Reaction = {
  control: '//*[@aria-label="Menu"]',
  effect: '//*[@inert]//*[@aria-label="Menu"]',
};

declare global {
  /** Resolves when the app has reacted to a tap, with the milliseconds since the page was requested. */
  var reactionTime: Promise<number>;
}

function tapUntilReaction({ control, effect }: Reaction) {
  const find = (path: string) =>
    document.evaluate(path, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE).singleNodeValue;
  globalThis.reactionTime = new Promise((resolve) => {
    const look = () => {
      if (find(effect)) return resolve(performance.now());
      const target = find(control);
      if (target instanceof HTMLElement) target.click();
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
}

/** Starts with an empty browser cache. */
const timeOpening = (reaction: Reaction) =>
  withApp(async (page) => {
    if (reaction === HOME) {
      await startAsGuest(page, { settings: { permissions: { notifications: 'granted' } } });
    }
    await page.addInitScript(tapUntilReaction, reaction);
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await page.goto('/', { waitUntil: 'commit' });
    return (await page.evaluate(() => reactionTime)) / 1000;
  });

export async function measureOpenings(): Promise<Figure[]> {
  const common = { unit: 's', target: 1.9 };
  return [
    { name: 'The onboarding answers after', value: await timeOpening(ONBOARDING), ...common },
    { name: 'Home answers after', value: await timeOpening(HOME), ...common },
  ];
}
