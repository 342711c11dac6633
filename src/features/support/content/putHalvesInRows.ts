import { isDomElement, type Element, type Node } from 'react-native-render-html';
import { HALF_BLOCK_CLASS, ROW_CLASS } from './getPageStyles';

const isHalf = (node: Node) =>
  isDomElement(node) && Boolean(node.attribs.class?.split(' ').includes(HALF_BLOCK_CLASS));

/** On the site the blocks of half the width stand side by side, like words. */
export function putHalvesInRows({ attribs, children }: Element): void {
  if (children.some(isHalf)) attribs.class = `${attribs.class ?? ''} ${ROW_CLASS}`;
}
