import type { Part } from '../seeds/parts';
import type { Catalogue } from './Catalogue';
import { hasWord, wordsOf } from './words';

/** Tells the parts whose number begins with a text, or whose name and brand hold all its words. */
export function createTextTest({ categories, brands, vehicles }: Catalogue, text: string) {
  const number = text.replace(/[^a-z0-9]/gi, '').toUpperCase();
  // A word is held against the few names there are, not against each part.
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
