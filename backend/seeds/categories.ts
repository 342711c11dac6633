import type { CustomRedirect } from '../../src/api/records/parts';
import type { PartDrawing } from '../pictures/partDrawings';
import { CATEGORY_TREE } from './categoryTree';
import { slugify } from './slugify';

export interface Category {
  id: number;
  name: string;
  slug: string;
  /** The place among the top categories, from 1; 0 below them. */
  sort: number;
  drawing: PartDrawing;
  parent?: Category;
  /** The top category first, this one last. */
  trail: Category[];
  /** What its parts cost, in rupees. */
  price: [number, number];
  fitsEveryCar: boolean;
  isReturnable: boolean;
  /** Another shop sells its parts. */
  redirect?: CustomRedirect;
  /** The name of the category that has taken its place. */
  replacedBy?: string;
}

const PARTNER_CATEGORIES: Record<string, CustomRedirect> = {
  'Dash Camera': { url: 'https://partner.tarvel.example/dash-cameras', name: 'Car Camera Partner' },
};

const REPLACED_CATEGORIES: Record<string, string> = { 'Choke Cable': 'Accelerator Cable' };

/** The app sends this category with a number plate search if the customer has opened none. */
export const DEFAULT_CATEGORY_ID = 3327;

export function createCategories(): Category[] {
  const categories: Category[] = [];

  const add = (
    name: string,
    facts: Pick<Category, 'drawing' | 'price' | 'fitsEveryCar' | 'isReturnable'>,
    parent?: Category,
  ) => {
    const category: Category = {
      id: DEFAULT_CATEGORY_ID + categories.length,
      name,
      slug: slugify(name),
      sort: 0,
      ...facts,
      parent,
      trail: [],
      redirect: PARTNER_CATEGORIES[name],
      replacedBy: REPLACED_CATEGORIES[name],
    };
    category.trail = [...(parent?.trail ?? []), category];
    categories.push(category);
    return category;
  };

  CATEGORY_TREE.forEach((seed, index) => {
    const fitsEveryCar = seed.fitsEveryCar ?? false;
    const { drawing } = seed;
    const top = add(seed.name, { drawing, price: [0, 0], fitsEveryCar, isReturnable: true });
    top.sort = index + 1;
    for (const { name, drawing, price, parts, isNotReturnable } of seed.groups) {
      const facts = { drawing, price, fitsEveryCar, isReturnable: !isNotReturnable };
      const group = add(name, facts, top);
      for (const part of parts.split(', ')) add(part, facts, group);
    }
  });
  return categories;
}
