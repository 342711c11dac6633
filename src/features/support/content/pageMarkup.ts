import { isDomElement, type Element, type Node } from 'react-native-render-html';
import { HALF_BLOCK_CLASS, ROW_CLASS } from './getPageStyles';

/** What the editors' tool leaves in single pages that only a browser makes sense of. */
const CLEAN_UPS: Record<string, ((html: string) => string) | undefined> = {
  anti_corruption_policy: (html) => html.replace(/(<\/?)figure\b/g, '$1div'),
  seller_terms: (html) => html.replaceAll('<p>&nbsp;</p>', ''),
};

export const cleanPage = (slug: string, html: string): string => CLEAN_UPS[slug]?.(html) ?? html;

const isHalf = (node: Node) =>
  isDomElement(node) && Boolean(node.attribs.class?.split(' ').includes(HALF_BLOCK_CLASS));

/** On the site the blocks of half the width stand side by side, like words. */
export function putHalvesInRows({ attribs, children }: Element): void {
  if (children.some(isHalf)) attribs.class = `${attribs.class ?? ''} ${ROW_CLASS}`;
}
