import { canBeChosen, composeSelectRows, getFirstRow, type SelectItem } from './selectRows';

const item = (id: number, other?: Partial<SelectItem>): SelectItem => ({
  id,
  name: `Item ${id}`,
  ...other,
});
const idsOf = (rows: SelectItem[]) => rows.map(({ id }) => id);

test('a line separates featured entries from the ordinary ones after them', () => {
  const featured = [1, 2, 3].map((id) => item(id, { is_featured: true }));
  expect(idsOf(composeSelectRows([...featured, item(4), item(5)]))).toEqual([1, 2, 3, -3, 4, 5]);
  expect(idsOf(composeSelectRows(featured))).toEqual([1, 2, 3]);
  expect(idsOf(composeSelectRows([item(4), item(5)]))).toEqual([4, 5]);
});

test('a text becomes a record, and an empty entry is left out', () => {
  expect(composeSelectRows(['Changed my mind', '', null])).toEqual([
    { id: 'Changed my mind', name: 'Changed my mind' },
  ]);
});

test.each([
  [item(0), false],
  [item(0, { value: 0 }), true],
  [item(0, { value: 'all' }), true],
  [item(0, { value: -1 }), false],
  [item(5, { value: -1 }), true],
])('%j can be chosen: %p', (row, isChoosable) => {
  expect(canBeChosen(row)).toBe(isChoosable);
});

test.each([
  [undefined, 0],
  [item(99), 0],
  [item(1), 1],
  [item(10), 7],
])('with the value %j the list opens at row %i', (value, row) => {
  const rows = Array.from({ length: 20 }, (_, id) => item(id));
  expect(getFirstRow(rows, value)).toBe(row);
});
