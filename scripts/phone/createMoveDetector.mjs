/** Views that lose the keyboard, the scroll position or their page when they are moved. */
const WATCHED = /TextInput|ScrollView$|ScreenStack$|WebView$|MapView$|Camera$/;

/** Views that React Native may flatten. All others hold their children themselves. */
const FLATTENED = ['RCTView', 'RCTScrollContentView'];
/** Properties that keep a view from being flattened, with the values that don't. */
const HARMLESS_VALUES = {
  accessibilityElementsHidden: [false],
  accessibilityViewIsModal: [false],
  accessible: [false],
  collapsable: [true],
  display: ['flex'],
  elevation: [0],
  importantForAccessibility: ['auto'],
  nativeID: [''],
  opacity: [1],
  overflow: ['visible'],
  pointerEvents: ['auto', 'box-none'],
  removeClippedSubviews: [false],
  shadowColor: [],
  transform: [],
  zIndex: [],
};
const HANDLER = /^on(Click|Pointer|Touch|Responder|StartShould|MoveShould|ShouldBlock)/;

const keepsView = ([name, value]) =>
  (value ?? null) !== null &&
  (HANDLER.test(name) || HARMLESS_VALUES[name]?.includes(value) === false);

/** Why a view holds its children in a native view of its own; undefined if it is flattened. */
function findReason({ name, props }, parent) {
  if (!FLATTENED.includes(name)) return name;
  if (parent?.props.collapsableChildren === false) return 'collapsableChildren';
  return Object.entries(props).find(keepsView)?.[0];
}

/**
 * React Native flattens most views: it puts their children into a native view further out, even if the view
 * itself is drawn (`ViewShadowNode.cpp`). If a view is flattened at one time and not at another, its children
 * move to another native view. That ends the focus of a text field, and closes the keyboard.
 *
 * Returns a function that takes each new tree, and calls `fail` if such a move would do harm.
 */
export function createMoveDetector(fail) {
  /** By the tag of a watched view: the tags of the native views around it, with the reasons for them. */
  let known = new Map();

  return (roots) => {
    const current = new Map();
    const visit = (node, parent, around) => {
      if (WATCHED.test(node.name)) {
        const before = known.get(node.tag) ?? around;
        const changed = [...before, ...around].find(([tag]) => before.has(tag) !== around.has(tag));
        if (changed) fail(`A phone moves this ${node.name} to another native view: ${changed[1]}`);
        current.set(node.tag, around);
      }
      const reason = findReason(node, parent);
      const inside = reason ? new Map(around).set(node.tag, reason) : around;
      node.children.forEach((child) => visit(child, node, inside));
    };
    roots.forEach((root) => visit(root, undefined, new Map()));
    known = current;
  };
}
