import type { Part } from '../seeds/parts';
import type { Catalogue } from './Catalogue';
import { hasWord, wordsOf } from './words';

/**
 * Creates a test for parts: either the part number begins with the text, or each word of the text
 * occurs in the names of the part's category, brand or cars.
 */
export function createTextTest({ categories, brands, vehicles }: Catalogue, text: string) {
  const number = text.replace(/[^a-z0-9]/gi, '').toUpperCase();
  // Look the words up in the short lists of names once, not for every part.
  const hits = wordsOf(text).map((word) => {
    const named = <T extends { name: string }>(list: T[]) =>
      new Set(list.filter(({ name }) => hasWord(name, word)));
    return {
      categories: named(categories),
      brands: named(brands.all),
      makers: named(vehicles.makers),
      lines: named(vehicles.lines),
    };
  });
  return (part: Part) =>
    part.number.startsWith(number) ||
    hits.every(
      (hit) =>
        hit.categories.has(part.category) ||
        hit.brands.has(part.brand) ||
        part.models.some(({ line }) => hit.lines.has(line) || hit.makers.has(line.maker)),
    );
}
