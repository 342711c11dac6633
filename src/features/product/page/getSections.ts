import type { CrossLinkCounts, PartInfo } from '@/api/records/parts';
import type { ProductState } from '@/store/productReducer';
import type { Section } from './usePageScroll';

export interface SectionLink {
  name: string;
  target: Section;
}

/**
 * The section that "Replacements" leads to: the OEM parts only if there are no aftermarket parts, or if only
 * the OEM parts have offers.
 */
const findReplacements = (counts: CrossLinkCounts): Section =>
  !counts.isReplacementCount ||
  (counts.isOemReplacementCount && !counts.isReplacementMinPrice && counts.isOemReplacementMinPrice)
    ? 'oem'
    : 'aftermarket';

/** The sections that the page has, as far as it is loaded. */
export function getSections(
  part: PartInfo,
  { compatibility, suppliers }: ProductState,
  counts?: CrossLinkCounts,
): SectionLink[] {
  const hasReplacements = counts?.isReplacementCount || counts?.isOemReplacementCount;
  return [
    counts && hasReplacements && { name: 'Replacements', target: findReplacements(counts) },
    counts?.isRelatedCount && { name: 'Related', target: 'related' as const },
    compatibility.items.length && { name: 'Compatibility', target: 'compatibility' as const },
    suppliers.length && { name: 'Sellers', target: 'sellers' as const },
    part.attributes?.length && { name: 'Specification', target: 'specification' as const },
  ].filter((section) => typeof section === 'object' && section !== null);
}
