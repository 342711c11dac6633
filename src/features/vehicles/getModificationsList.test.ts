/*
 * Checks the rows of a modification picker: the order of the groups, the order within them, and
 * the period in each heading. The records hold only the fields that grouping, sorting and dating
 * read, and are cast to the full type.
 */
import type { Modification } from '@/api/records/vehicles';
import { getModificationsList } from './getModificationsList';

function modification(
  id: number,
  name: string,
  model: { id: number; name: string },
  date_start: string,
  date_end?: string,
) {
  const parent = { model } as Modification['parent'];
  return { id, name, date_start, date_end, parent } as Modification;
}

const alpha = { id: 7, name: 'Alpha' };
const beta = { id: 9, name: 'Beta' };

test('lists the modifications by name under their model’s heading', () => {
  const a1 = modification(1, '1.2/Petrol', alpha, '201003', '20151130');
  const b1 = modification(2, '1.5/Diesel', beta, '20110601');
  // Alpha's group comes first because a1 does, yet a2 precedes a1 in it, as 1.0 sorts before 1.2.
  const a2 = modification(3, '1.0/Petrol', alpha, '201201', '201406');
  expect(getModificationsList([a1, b1, a2])).toEqual([
    { id: -1, name: 'Alpha 03.2010 - 11.2015' },
    a2,
    a1,
    { id: -2, name: 'Beta 06.2011 - now' },
    b1,
  ]);
});

// One missing end leaves the whole period open, although the other modification ended in 201511. A
// missing start is merely skipped, so the period begins with 201201.
test.each([
  ['is still built', ['201003', '201511'], ['201201', undefined], 'Alpha 03.2010 - now'],
  ['has no known start', ['', '201511'], ['201201', '201406'], 'Alpha 01.2012 - 11.2015'],
])(
  'the heading of a model of which one modification %s',
  (_case, [start = '', end], [start2 = '', end2], heading) => {
    const list = [
      modification(1, 'A', alpha, start, end),
      modification(2, 'B', alpha, start2, end2),
    ];
    expect(getModificationsList(list)[0]).toEqual({ id: -1, name: heading });
  },
);

test('returns an empty list without modifications', () => {
  expect(getModificationsList()).toEqual([]);
});
