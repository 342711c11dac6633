/*
 * Finds the parts that can replace a given part or go with it on the same car, and sums them up as
 * counts and lowest prices. The candidates come from under the parent category, are narrowed to
 * those that fit, and are split by whether they share the part's own category. The entry in LINKS
 * for the requested type then picks from these two lists.
 */
import type { CrossLinkCounts, CrossLinkType } from '../../src/api/records/parts';
import type { Part } from '../seeds/parts';
import type { Catalogue } from './Catalogue';
import { isFulfilledByTarvel } from './findParts';

const fitsOneCarOf = (part: Part) => {
  const models = new Set(part.models);
  return (other: Part) =>
    other.id !== part.id &&
    (part.category.fitsEveryCar || other.models.some((model) => models.has(model)));
};

const isOem = ({ brand }: Part) => brand.oem;

/**
 * A negative result puts a first: if only a is fulfilled by Tarvel, it is 0 - 1. The sort is
 * stable, so the order within both groups stays.
 */
const byFulfilment = (a: Part, b: Part) =>
  Number(isFulfilledByTarvel(b)) - Number(isFulfilledByTarvel(a));

/** For each link type, selects the linked parts from a part's replacements and related parts. */
const LINKS: Record<CrossLinkType, (replacements: Part[], related: Part[]) => Part[]> = {
  isReplacement: (replacements) => replacements.filter((part) => !isOem(part)),
  isOemReplacement: (replacements) => replacements.filter(isOem),
  isRelated: (_, related) => related,
  isAllReplacement: (replacements) => replacements,
  allSortedByFbb: (replacements) => replacements.toSorted(byFulfilment),
};

export const isCrossLinkType = (text?: string): text is CrossLinkType =>
  text !== undefined && Object.hasOwn(LINKS, text);

export function crossLinksOf(catalogue: Catalogue, part: Part, type: CrossLinkType): Part[] {
  const { category } = part;
  const group = catalogue.byCategory.get(category.parent?.id ?? 0) ?? [];
  const fitting = group.filter(fitsOneCarOf(part));
  const replacements = fitting.filter((other) => other.category === category);
  const related = fitting.filter((other) => other.category !== category);
  return LINKS[type](replacements, related);
}

export function countCrossLinks(catalogue: Catalogue, part: Part): CrossLinkCounts {
  const summarise = (type: CrossLinkType) => {
    const linked = crossLinksOf(catalogue, part, type);
    // The price 0 marks a part that nobody offers. It counts as linked but not for the minimum:
    // prices of 0, 900 and 700 give the count 3 and the minimum 700.
    const prices = linked.map(({ price }) => price).filter((price) => price > 0);
    // Math.min without arguments returns Infinity, hence the 0 for an empty list.
    return { count: linked.length, minPrice: prices.length > 0 ? Math.min(...prices) : 0 };
  };
  const replacement = summarise('isReplacement');
  const oemReplacement = summarise('isOemReplacement');
  const related = summarise('isRelated');
  return {
    isReplacementCount: replacement.count,
    isReplacementMinPrice: replacement.minPrice,
    isOemReplacementCount: oemReplacement.count,
    isOemReplacementMinPrice: oemReplacement.minPrice,
    isRelatedCount: related.count,
    isRelatedMinPrice: related.minPrice,
  };
}
