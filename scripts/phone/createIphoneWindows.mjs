import { isOpenModal, listNodes, textOf } from './createViews.mjs';

/** How long iOS takes to remove a modal, by its animation. */
const REMOVAL_MS = { none: 30, fade: 400, slide: 500 };
/** Stands for a screen of the system: while it is in front, nothing of the app can be pressed. */
const SYSTEM_SCREEN = { children: [] };

const isOverlay = ({ name }) => name === 'RNSFullWindowOverlay';

/** The open modals of a tree. `parent` is the tag of the modal around each. */
const listModals = (nodes, parent) =>
  nodes.flatMap((node) => {
    if (!isOpenModal(node)) return listModals(node.children, parent);
    return [{ node, parent, text: textOf(node) }, ...listModals(node.children, node.tag)];
  });

/**
 * The windows of iOS, as `RCTModalHostViewComponentView.mm` opens and closes them. Each modal is shown by the
 * modal around it, or by the app's root. Each of these can show only one, and closing one closes only what
 * lies above it. Overlays lie above all others, and may open and close at any time.
 *
 * `fail` receives what an iPhone would get wrong. The functions are those of `createAndroidWindows`.
 */
export function createIphoneWindows({ send, fail, setAppState }) {
  /** By tag, in the order of opening. */
  const open = new Map();
  let mounted = new Set();
  let overlay;

  const findAbove = (tag) => [...open.values()].find(({ parent }) => parent === tag);

  function show(tag, modal) {
    const rival = findAbove(modal.parent);
    if (rival) fail(`iOS never shows this: ${modal.text}\nIt still shows: ${rival.text}`);
    open.set(tag, modal);
  }

  function hide(tag, modal) {
    const above = findAbove(tag);
    if (above) fail(`iOS keeps the window of: ${modal.text}\nAbove it lies: ${above.text}`);
    modal.isClosing = true;
    setTimeout(
      () => {
        open.delete(tag);
        // React Native tells only a modal that is still part of the tree.
        if (mounted.has(tag)) send(modal.node, 'topDismiss', {});
      },
      REMOVAL_MS[modal.node.props.animationType ?? 'none'],
    );
  }

  return {
    update(roots) {
      const nodes = listNodes(roots);
      const modals = new Map(listModals(roots).map((modal) => [modal.node.tag, modal]));
      mounted = new Set(nodes.map(({ tag }) => tag));
      overlay = nodes.findLast(isOverlay);
      for (const [tag, modal] of [...open].reverse()) {
        if (modal.node && !modal.isClosing && !modals.has(tag)) hide(tag, modal);
      }
      for (const [tag, modal] of modals) {
        const known = open.get(tag);
        if (known && !known.isClosing) known.node = modal.node;
        else show(tag, modal);
      }
    },
    getTop() {
      if (overlay) return overlay;
      const top = [...open.values()].at(-1);
      return top && (top.node ?? SYSTEM_SCREEN);
    },

    openScreen(name) {
      show(name, { parent: [...open.keys()].at(-1), text: name });
      return () => void open.delete(name);
    },
    isScreenCovered: () => overlay !== undefined,
    openQuestion() {
      setAppState('inactive');
      return () => setAppState('active');
    },
  };
}
