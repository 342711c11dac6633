import type { Catalogue } from '../catalogue/Catalogue';
import { hasWord, wordsOf } from '../catalogue/words';
import type { Category } from '../seeds/categories';
import type { Facts } from './facts';

/** The result of interpreting a search text. */
export interface Reading {
  facts: Facts;
  /** The categories that match the remaining words, if the text names no category exactly. */
  candidates: Category[];
  /** No category matches, but the text may contain a part's number or brand. */
  isForPartSearch: boolean;
}

const FUELS: Record<string, string> = {
  petrol: 'Petrol',
  diesel: 'Diesel',
  cng: 'CNG',
  electric: 'Electric',
  ev: 'Electric',
};

const STOP_WORDS = new Set(['for', 'of', 'the', 'my', 'a', 'and', 'car', 'part', 'spare']);

interface Named {
  name: string;
}

/** Finds the longest name in the words and takes it out of them. */
function takeName<T extends Named>(words: string[], list: T[]): T | undefined {
  const text = ` ${words.join(' ')} `;
  const [longest] = list
    .map((entry) => ({ entry, name: wordsOf(entry.name).join(' ') }))
    .filter(({ name }) => text.includes(` ${name} `))
    .sort((a, b) => b.name.length - a.name.length);
  if (!longest) return undefined;
  const remaining = text.replace(` ${longest.name} `, ' ').split(' ').filter(Boolean);
  words.splice(0, words.length, ...remaining);
  return longest.entry;
}

/** Removes the first word that `read` understands, and returns its value. */
function takeWord<T>(words: string[], read: (word: string) => T | undefined): T | undefined {
  for (const [index, word] of words.entries()) {
    const value = read(word);
    if (value !== undefined) {
      words.splice(index, 1);
      return value;
    }
  }
}

const readYear = (word: string) => (/^(19|20)\d\d$/.test(word) ? Number(word) : undefined);

const readLitres = (word: string) => {
  const [, litres] = /^(\d\.\d)l?$/.exec(word) ?? [];
  return litres === undefined ? undefined : Number(litres);
};

export function readTerm({ categories, brands, vehicles }: Catalogue, term: string): Reading {
  const words = wordsOf(term);
  const category = takeName(words, categories);
  const engineLitres = takeWord(words, readLitres);
  const year = takeWord(words, readYear);
  const engineFuel = takeWord(words, (word) => FUELS[word]);
  const maker =
    takeName(words, vehicles.makers) ??
    takeWord(words, (word) =>
      vehicles.makers.find(({ name }) => name.toLowerCase().startsWith(`${word} `)),
    );
  // "Tata" also stands for Tata Commercial.
  const line = takeName(
    words,
    vehicles.lines.filter(({ maker: { name } }) => name.startsWith(maker?.name ?? '')),
  );
  const partBrand = takeName(words, [...brands.byTopCategory.values()].flat());

  const remaining = words.filter((word) => !STOP_WORDS.has(word));
  const candidates =
    category || remaining.length === 0
      ? []
      : categories.filter(({ name }) => remaining.every((word) => hasWord(name, word)));
  return {
    facts: {
      category: category?.id,
      brand: line?.maker.id ?? maker?.id,
      line: line?.id,
      year,
      engineFuel,
      engineLitres,
      partBrand: partBrand?.id,
    },
    candidates,
    isForPartSearch:
      !category && candidates.length === 0 && (remaining.length > 0 || partBrand !== undefined),
  };
}
