/*
 * Browser tests for the sheets on the gallery's "sheets" page. A test opens a sheet, acts on it by
 * tap, drag or key, and compares the page's "Calls:" line, which lists the handlers that have run
 * so far. That line is also the signal to go on: input follows once "shown" or "opened" stands
 * there, because a sheet that is still moving could take it differently. Where the moment between
 * two handlers matters, the clock is stopped first and moved on by the test.
 */
import type { Page } from '@playwright/test';
import { button } from './controls';
import { drag } from './drag';
import { expect, journey } from './journey';
import { stopClock } from './stopClock';

// These tests run against the gallery's build, so dist/gallery has to exist before they start.
journey.use({ webRoot: 'dist/gallery' });
journey.beforeEach(({ page }) => page.goto('/?page=sheets').then(() => undefined));

/**
 * The text is compared as a whole, so a handler that runs twice, too early or in the wrong order
 * fails the test.
 */
const calls = (page: Page) => page.getByText(/^Calls:/);
/**
 * The position counts from the backdrop's own top left corner. It has to stay clear of the sheet,
 * or the tap would land in the sheet instead of beside it.
 */
const tapBeside = (page: Page) => page.getByTestId('backdrop').tap({ position: { x: 200, y: 60 } });

/**
 * The keys become part of the test titles, so each entry here adds a test of its own. A function
 * only has to start the closing; the test waits for the handlers.
 */
const WAYS_TO_CLOSE: Record<string, (page: Page) => Promise<void>> = {
  'its own button': (page) => button(page, 'CLOSE').tap(),
  'a press beside it': tapBeside,
  Escape: (page) => page.keyboard.press('Escape'),
  async 'a swipe down'(page) {
    // boundingBox gives null for an element that isn't visible, and the drag would then start from
    // 0.
    const top = (await page.getByText('Swipe here').boundingBox())?.y ?? 0;
    // The finger goes down by 170 pixels, from 10 to 180 below the top of the text.
    await drag(page, top + 10, top + 180);
  },
};

for (const [way, close] of Object.entries(WAYS_TO_CLOSE)) {
  journey(`a sheet closed by ${way} calls its handlers in order`, async ({ page }) => {
    await button(page, 'BARE SHEET').tap();
    await expect(calls(page)).toHaveText('Calls: will show, shown');
    await close(page);
    await expect(calls(page)).toHaveText('Calls: will show, shown, will hide, hidden');
    await expect(page.getByRole('dialog')).toBeHidden();
  });
}

journey('scrolling in a sheet leaves the sheet where it is', async ({ page }) => {
  await button(page, 'BARE SHEET').tap();
  await expect(calls(page)).toHaveText('Calls: will show, shown');
  const line = page.getByText('Line 1', { exact: true });
  const top = (await line.boundingBox())?.y ?? 0;
  // The finger moves up by 150 pixels, which scrolls the content down until its first line has
  // left the view.
  await drag(page, top + 180, top + 30);
  await expect(line).not.toBeInViewport();
  // A busy browser scrolls less far than the finger has gone.
  await expect(async () => {
    // This drag goes downwards, like the swipe that closes a sheet, but starts in scrolled
    // content. A failed try is followed by another drag, which scrolls further back.
    await drag(page, top + 30, top + 180);
    await expect(line).toBeInViewport({ timeout: 3000 });
  }).toPass();
  // A sheet that had followed the finger and closed would have added "will hide".
  await expect(calls(page)).toHaveText('Calls: will show, shown');
});

journey('the focus stays in an open sheet and returns afterwards', async ({ page }) => {
  // press focuses the button before it sends the key, so there is a focused element to which the
  // focus can return at the end.
  await button(page, 'RENAME').press('Enter');
  const sheet = page.getByRole('dialog', { name: 'Rename Wishlist' });
  await expect(calls(page)).toHaveText('Calls: opened');
  for (let presses = 0; presses < 8; presses++) {
    await page.keyboard.press('Tab');
    // The locator finds only descendants of the dialog. If Tab moved the focus to the page behind,
    // nothing would match.
    await expect(sheet.locator(':focus')).toBeAttached();
  }
  await page.keyboard.press('Escape');
  await expect(calls(page)).toHaveText('Calls: opened, closed');
  await expect(button(page, 'RENAME')).toBeFocused();
});

journey('a closing sheet ignores further presses', async ({ page }) => {
  await button(page, 'RENAME').tap();
  await expect(calls(page)).toHaveText('Calls: opened');
  await tapBeside(page);
  // A raw tap at coordinates doesn't wait for an element to be ready, so it arrives while the
  // sheet is closing. A tap by locator could wait until the backdrop is gone.
  await page.touchscreen.tap(200, 60);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  // Three attempts to close end in a single "closed".
  await expect(calls(page)).toHaveText('Calls: opened, closed');
});

journey('a double tap opens a sheet once, and another one only closes it', async ({ page }) => {
  // Without animations, a sheet opens and closes at once.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // The page was loaded before the media setting changed, so it has to start again with it.
  await page.reload();
  const opener = button(page, 'BARE SHEET');
  // The place is measured while the sheet is closed. The later taps go to these coordinates,
  // whatever lies on top there by then.
  const { x, y } = (await opener.boundingBox()) ?? { x: 0, y: 0 };
  const tapOpenerAgain = () => page.touchscreen.tap(x + 10, y + 10);
  await stopClock(page);
  await opener.tap();
  await expect(page.getByText('Swipe here')).toBeVisible();
  await tapOpenerAgain();
  // Only now do the timers run on. A second opening or a closing caused by the second tap would
  // show up in the calls.
  await page.clock.runFor(2000);
  await expect(calls(page)).toHaveText('Calls: will show, shown');

  await button(page, 'CLOSE').tap();
  // With the clock stopped, "hidden" is still to come, so the next tap falls between the two
  // handlers.
  await expect(calls(page)).toHaveText('Calls: will show, shown, will hide');
  await tapOpenerAgain();
  await page.clock.runFor(2000);
  await expect(calls(page)).toHaveText('Calls: will show, shown, will hide, hidden');
});

journey('a sheet hides when the request that it started ends', async ({ page }) => {
  await button(page, 'RENAME').tap();
  await expect(calls(page)).toHaveText('Calls: opened');
  // The clock stops before SAVE is tapped, so that the disabled button can be seen before the
  // request ends and the sheet disappears.
  await stopClock(page);
  await button(page, 'SAVE').tap();
  await expect(button(page, 'SAVE')).toBeDisabled();
  await page.clock.resume();
  await expect(page.getByRole('dialog')).toBeHidden();
  // A sheet that hides in this way doesn't report "closed", unlike one closed by Escape or by a
  // press beside it.
  await expect(calls(page)).toHaveText('Calls: opened');
});

journey('a toast shows above an open sheet', async ({ page }) => {
  await button(page, 'RENAME').tap();
  await expect(calls(page)).toHaveText('Calls: opened');
  await stopClock(page);
  await button(page, 'SHOW A TOAST').tap();
  // The toast is looked up inside the dialog, so it has to be rendered there and not elsewhere on
  // the page.
  const toast = page.getByRole('dialog').getByText('Above the sheet');
  await page.clock.runFor(500);
  // A tap goes through only if nothing else covers the element at that point, which proves that
  // the toast lies above the sheet.
  await toast.tap();
  await page.clock.resume();
  await expect(toast).toBeHidden();
});
