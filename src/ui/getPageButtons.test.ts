import { getPageButtons } from './getPageButtons';

test.each([
  [1, 1, ''],
  [NaN, 1, ''],
  [2, 1, '[1] 2'],
  [7, 1, '[1] 2 3 4 5 ...6 7'],
  [7, 5, '1 ...2 3 4 [5] 6 7'],
  [8, 3, '1 2 [3] 4 5 ...6 8'],
  [8, 4, '1 2 3 [4] 5 6 7 8'],
  [8, 5, '1 ...3 4 [5] 6 7 8'],
  [20, 1, '[1] 2 3 4 5 ...6 20'],
  [20, 4, '1 2 3 [4] 5 ...6 20'],
  [20, 5, '1 ...3 4 [5] 6 ...7 20'],
  [20, 10, '1 ...8 9 [10] 11 ...12 20'],
  [20, 16, '1 ...14 15 [16] 17 ...18 20'],
  [20, 17, '1 ...15 16 [17] 18 19 20'],
  [20, 20, '1 ...15 16 17 18 19 [20]'],
])('%p pages on page %p show "%s"', (pages, current, bar) => {
  const drawn = getPageButtons(pages, current).map(({ page, isDots }) => {
    if (isDots) return `...${page}`;
    return page === current ? `[${page}]` : `${page}`;
  });
  expect(drawn.join(' ')).toBe(bar);
});
