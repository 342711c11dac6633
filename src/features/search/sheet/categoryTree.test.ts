/*
 * Checks how the options of a search are matched by name with the shop's categories and arranged
 * as a tree, and how a trail of ids is followed in it. The categories are built from their paths
 * alone, and the trees are compared as nested names.
 */
import type { FacetCategory } from '@/api/records/catalogue';
import type { LookwellOption } from '@/api/records/lookwell';
import { buildCategoryTree, findTrail, type CategoryNode } from './categoryTree';

/**
 * The last two ids of the path are the parent and the category: '1.12.3' gives parent 12 and id 3,
 * while '123' gives no parent and id 123.
 */
const category = (path: string, name: string): FacetCategory => {
  const ids = path.split('.').map(Number);
  const [parent_id = null, id = 0] = ids.length > 1 ? ids.slice(-2) : [null, ids[0]];
  return { id, parent_id, path, name, slug: name, sort: 0, image: '', image_svg: '' };
};
const option = (content: string, select: string): LookwellOption => ({
  content,
  image: null,
  action: { select },
});

const CATEGORIES = [
  category('1', 'Brakes'),
  category('1.12', 'Pads'),
  category('1.12.3', 'Front Pads'),
  category('1.12.4', 'Rear Pads'),
  category('1.12.4.5', 'Rear Pad Wires'),
  category('123', 'Wipers'),
];

const toNames = (nodes: CategoryNode[]): object =>
  Object.fromEntries(nodes.map(({ name, children }) => [name, toNames(children)]));

test('only the offered categories are shown, with those above them, three levels deep', () => {
  // The second option lies on the fourth level, so it is cut off itself, but its parent 'Rear
  // Pads' is still shown.
  const options = [option('front pads', '//a?x=1'), option('Rear Pad Wires', '//a?x=2')];
  const tree = buildCategoryTree(options, CATEGORIES);
  expect(toNames(tree)).toEqual({ Brakes: { Pads: { 'Front Pads': {}, 'Rear Pads': {} } } });
  // No node has the id 99, so the trail ends at 'Pads'. 'Rear Pads' has no request, as it is there
  // only for the category below it.
  const pads = findTrail(tree, [1, 12, 99]).at(-1);
  expect(pads?.children.map(({ select }) => select)).toEqual(['//a?x=1', undefined]);
});

test('the car is added to the request for each category', () => {
  const [wipers] = buildCategoryTree([option('Wipers', '//a?x=1')], CATEGORIES, 77);
  expect(wipers?.select).toBe('//a?x=1&vehicle=77');
});
