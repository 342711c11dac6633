import type { Page } from '@playwright/test';

export interface Control {
  name: string;
  isField: boolean;
  /** The control's middle, in pixels. */
  x: number;
  y: number;
}

export interface ScreenLook {
  /** The buttons, links and fields that are enabled and not covered. */
  controls: Control[];
  /** Whether there is anything to see below the header. */
  hasContent: boolean;
  /** Whether a spinner or a busy control is shown. */
  isWaiting: boolean;
}

/** Reads what is visible on the screen and not covered. */
export const lookAtScreen = (page: Page): Promise<ScreenLook> =>
  page.evaluate(() => {
    const HEADER_HEIGHT = 100;
    const CONTROLS =
      'button, input, textarea, a[href], [tabindex="0"], ' +
      ['button', 'checkbox', 'combobox', 'link', 'menuitem', 'option', 'radio', 'switch', 'tab']
        .map((role) => `[role=${role}]`)
        .join();

    const find = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
    const middleOf = (target: Element | Range) => {
      const { x, y, width, height } = target.getBoundingClientRect();
      return { x: x + width / 2, y: y + height / 2 };
    };
    const elementAt = ({ x, y }: { x: number; y: number }) => document.elementFromPoint(x, y);
    /** True also for an element that lets touches through: its container is found instead. */
    const isInFront = (element: Element | null, point: { x: number; y: number }) => {
      const top = elementAt(point);
      return Boolean(element && top && (element.contains(top) || top.contains(element)));
    };

    const controls = find(CONTROLS)
      .filter((element) => !element.matches(':disabled, [aria-disabled=true]'))
      .map((element) => ({ element, ...middleOf(element) }))
      .filter(({ element, ...point }) => elementAt(point)?.closest(CONTROLS) === element)
      .map(({ element, ...point }) => ({
        name:
          element.ariaLabel ||
          element.getAttribute('placeholder') ||
          element.innerText.trim() ||
          '',
        isField: element.matches('input, textarea'),
        ...point,
      }));

    const hasText = () => {
      const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
      const range = document.createRange();
      while (texts.nextNode()) {
        const { currentNode } = texts;
        if (!currentNode.textContent?.trim()) continue;
        range.selectNode(currentNode);
        const point = middleOf(range);
        if (point.y > HEADER_HEIGHT && isInFront(currentNode.parentElement, point)) return true;
      }
      return false;
    };
    const hasPicture = () =>
      find('img, svg, iframe').some((element) => {
        const point = middleOf(element);
        return point.y > HEADER_HEIGHT && isInFront(element, point);
      });

    return {
      controls,
      hasContent: hasText() || hasPicture(),
      isWaiting: find('[role=progressbar], [aria-busy=true]').some(
        (element) => element.checkVisibility() && isInFront(element, middleOf(element)),
      ),
    };
  });
