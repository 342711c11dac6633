interface PageButton {
  page: number;
  /** Three dots in place of several pages that are left out. A press opens `page`, one of those. */
  isDots: boolean;
}

/** The buttons of a page bar: the first and the last page, and those about the current one. */
export function getPageButtons(pages: number, current: number, windowSize?: number): PageButton[] {
  if (!(pages > 1) || !Number.isFinite(pages)) return [];
  const visible = windowSize || 7;
  const half = Math.ceil(visible / 2);
  // How many pages in a row are shown at an end of the bar, while the current page is there.
  const run = visible - 2;
  const isInMiddle = current > half && current <= pages - half;

  const isNumber = (page: number) =>
    page === 1 ||
    page === pages ||
    Math.abs(page - current) <= 1 ||
    (current < run && page <= run) ||
    (!isInMiddle && current > pages - run && page > pages - run);
  const isDots = (page: number) =>
    (isInMiddle && Math.abs(page - current) === 2) ||
    (current > pages - run && page === pages - run) ||
    (current <= run && page === run + 1);

  return Array.from({ length: pages }, (_, index) => index + 1)
    .filter((page) => isNumber(page) || isDots(page))
    .map((page) => ({ page, isDots: !isNumber(page) }));
}
