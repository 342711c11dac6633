/*
 * Checks which message explainNothingToAdd picks when no part can go into the cart, with one table
 * row per case. The rows share four parts, and a simple predicate takes the place of the marks
 * that useWishlistCart keeps.
 */
import type { PartListItem } from '@/api/records/parts';
import { explainNothingToAdd } from './explainNothingToAdd';

const part = (id: number, price?: number) => ({ id, offer: { price } }) as PartListItem;
const [added, alsoAdded, offered] = [part(1, 100), part(2, 100), part(3, 100)];
/**
 * Has no price, which makes it out of stock here: a row that shows this part alone expects the
 * out-of-stock message.
 */
const gone = part(4);
const isAdded = (other: PartListItem) => other === added || other === alsoAdded;

const ALL = 'All items were already added to cart';
const OUT_OF_STOCK = 'Out of stock items can’t be added to cart';

test.each([
  ['all are added', [added, alsoAdded, gone], [], ALL],
  ['nobody offers any', [gone], [], OUT_OF_STOCK],
  ['nobody offers the selected one', [offered, added, gone], [gone], OUT_OF_STOCK],
  ['all are added but the selected one', [added, gone], [gone], ALL],
  [
    'the selected one is added',
    [offered, added, gone],
    [added, gone],
    'The selected item was already added to cart',
  ],
  [
    'the selected ones are added',
    [offered, added, alsoAdded],
    [added, alsoAdded],
    'All selected items were already added to cart',
  ],
])('explains why nothing can be added when %s', (_case, shown, selected, message) => {
  expect(explainNothingToAdd({ shown, selected, isAdded })).toBe(message);
});
