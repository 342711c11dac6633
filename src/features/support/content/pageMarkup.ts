import { Element, isDomElement, isDomText, type Node } from 'react-native-render-html';
import { HALF_BLOCK_CLASS, ROW_CLASS } from './getPageStyles';

/** Fixes for single pages, by their slug: they contain markup that only a browser displays well. */
const CLEAN_UPS: Record<string, ((html: string) => string) | undefined> = {
  anti_corruption_policy: (html) => html.replace(/(<\/?)figure\b/g, '$1div'),
  seller_terms: (html) => html.replaceAll('<p>&nbsp;</p>', ''),
};

/** Wraps the page in one element, so that `putHalvesInRows` also gets its top-level blocks. */
export const cleanPage = (slug: string, html: string): string =>
  `<div>${CLEAN_UPS[slug]?.(html) ?? html}</div>`;

const isHalf = (node: Node) =>
  isDomElement(node) && Boolean(node.attribs.class?.split(' ').includes(HALF_BLOCK_CLASS));

const isBlank = (node: Node) => isDomText(node) && !node.data.trim();

/** Puts neighbouring blocks of half the width into a row. On the site, they stand side by side. */
export function putHalvesInRows(parent: Element): void {
  if (!parent.children.some(isHalf)) return;
  const children: Node[] = [];
  let row: Element | undefined;
  // Drop only the blanks between two blocks: elsewhere they separate words.
  for (const child of parent.children) {
    if (isHalf(child)) {
      if (!row) children.push((row = new Element('div', { class: ROW_CLASS })));
      row.children.push(child);
    } else if (!row || !isBlank(child)) {
      row = undefined;
      children.push(child);
    }
  }
  parent.children = children;
}
