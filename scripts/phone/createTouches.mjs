import { listNodes, textOf } from './createViews.mjs';

const TYPING_MS = 50;

const isEnabled = ({ props }) =>
  props.pointerEvents !== 'none' && !props.accessibilityState?.disabled;

const nameOf = (node) =>
  node.props.accessibilityLabel || node.props.placeholder || (node.props.role && textOf(node));

/** Without the screens that another one covers, and what takes no touches. */
const listInFront = (nodes) =>
  nodes.flatMap((node) => {
    if (node.props.pointerEvents === 'none') return [];
    const { name, children } = node;
    return [node, ...listInFront(name === 'RNSScreenStack' ? children.slice(-1) : children)];
  });

/** What a customer can do with the views. `getTopWindow` returns the node of the modal in front, if any. */
export function createTouches({ roots, send }, getTopWindow) {
  const touchable = () => listInFront(getTopWindow()?.children ?? roots());

  return {
    /** The last control whose label, placeholder or text is this, or matches this regular expression. */
    find(name) {
      const matches = (text) => (name instanceof RegExp ? name.test(text) : text === name);
      return touchable().findLast((node) => matches(nameOf(node)) && isEnabled(node));
    },
    texts: () =>
      listNodes(roots()).flatMap((node) => (node.name === 'RCTText' ? textOf(node) : [])),
    /** The names of the navigators' screens, oldest first. */
    screens: () => listNodes(roots()).flatMap(({ props }) => props.screenId?.split('-')[0] ?? []),

    press(node) {
      const touch = { target: node.tag, identifier: 0, pageX: 5, pageY: 5 };
      touch.timestamp = performance.now();
      const event = { ...touch, changedTouches: [touch] };
      send(node, 'topTouchStart', { ...event, touches: [touch] });
      send(node, 'topTouchEnd', { ...event, touches: [] });
    },
    /** Scrolls the last list in front. */
    scrollTo(y) {
      const list = touchable().findLast(({ name }) => name === 'RCTScrollView');
      send(list, 'topScroll', {
        contentOffset: { x: 0, y },
        contentSize: { width: 400, height: 2000 },
        layoutMeasurement: { width: 400, height: 900 },
      });
    },
    /** Types into a field, and presses the keyboard's "done" key. */
    type(node, text) {
      const target = node.tag;
      send(node, 'topFocus', { target });
      send(node, 'topChange', { target, text, eventCount: 1 });
      setTimeout(send, TYPING_MS, node, 'topSubmitEditing', { target, text });
    },
  };
}
