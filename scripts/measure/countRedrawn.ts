import type { Page } from '@playwright/test';

/** The fields used here of React's internal record of a component or DOM element. */
interface Fiber {
  tag: number;
  flags: number;
  stateNode: unknown;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

declare global {
  var redrawn: Set<Element>;
}

/** Installs itself as React DevTools: React reports every commit to their global hook. */
function followReact() {
  globalThis.redrawn = new Set();
  const ELEMENT = 5;
  const HAS_RENDERED = 1;
  const elementOf = (fiber: Fiber | null): Element | undefined =>
    fiber?.tag === ELEMENT
      ? (fiber.stateNode as Element)
      : fiber
        ? elementOf(fiber.child)
        : undefined;
  const look = (parent: Fiber) => {
    // React didn't re-render anything below `parent`.
    if (parent.child === parent.alternate?.child) return;
    for (let fiber = parent.child; fiber; fiber = fiber.sibling) {
      const element = fiber.tag !== ELEMENT && fiber.flags & HAS_RENDERED && elementOf(fiber);
      if (element) redrawn.add(element);
      look(fiber);
    }
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onPostCommitFiberRoot() {},
      onCommitFiberRoot: (_renderer: number, root: { current: Fiber }) => look(root.current),
    },
  });
}

/** Call this before `page.goto`: React looks for the hook only once, as it loads. */
export const followDrawing = (page: Page) => page.addInitScript(followReact);

/** Counts the matching elements that re-render, or contain something that does, while `act` runs. */
export async function countRedrawn(page: Page, selector: string, act: () => Promise<unknown>) {
  await page.evaluate(() => redrawn.clear());
  await act();
  return page.evaluate((all) => {
    const isRedrawn = (element: Element) => [...redrawn].some((part) => element.contains(part));
    return [...document.querySelectorAll(all)].filter(isRedrawn).length;
  }, selector);
}
