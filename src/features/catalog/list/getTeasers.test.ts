import { getTeasers } from './getTeasers';

/** The numbers of the rows, counted from 1, that have each kind of teaser below them. */
function getRows(rowCount: number) {
  const rows = Array.from({ length: rowCount }, (_, index) => index + 1);
  const rowsWith = (teaser: 'showOem' | 'showServiceKit') =>
    rows.filter((row) => getTeasers(row - 1, rowCount)[teaser]);
  return [rowsWith('showOem'), rowsWith('showServiceKit')];
}

test.each([
  [2, [2], [2]],
  [4, [3], [4]],
  [30, [3, 28], [6]],
  [56, [3, 28, 53], [6, 31, 56]],
])('%i parts have OEM buttons after %j and kits after %j', (rowCount, oemCatalogue, serviceKit) => {
  expect(getRows(rowCount)).toEqual([oemCatalogue, serviceKit]);
});
