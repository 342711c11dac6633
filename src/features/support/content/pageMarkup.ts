import { Element, isDomElement, isDomText, type Node } from 'react-native-render-html';
import { HALF_BLOCK_CLASS, ROW_CLASS } from './getPageStyles';

/** What the editors' tool leaves in single pages that only a browser makes sense of. */
const CLEAN_UPS: Record<string, ((html: string) => string) | undefined> = {
  anti_corruption_policy: (html) => html.replace(/(<\/?)figure\b/g, '$1div'),
  seller_terms: (html) => html.replaceAll('<p>&nbsp;</p>', ''),
};

/** The whole page stands in one element, so that what nothing else encloses can be put in rows, too. */
export const cleanPage = (slug: string, html: string): string =>
  `<div>${CLEAN_UPS[slug]?.(html) ?? html}</div>`;

const isHalf = (node: Node) =>
  isDomElement(node) && Boolean(node.attribs.class?.split(' ').includes(HALF_BLOCK_CLASS));

const isBlank = (node: Node) => isDomText(node) && !node.data.trim();

/** On the site the blocks of half the width stand side by side, like words. */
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
