/** The place of every view. Its height is small, so that lists render many rows. */
const FRAME = [0, 0, 400, 20];
const CAMERA_MS = 20;
const DEFAULT_PRIORITY = 32;
const DISCRETE_PRIORITY = 2;

/** The nodes of some trees with all nodes below them, from back to front. */
export const listNodes = (nodes) => nodes.flatMap((node) => [node, ...listNodes(node.children)]);

export const textOf = ({ props, children }) =>
  (props.text ?? '') + children.map((child) => textOf(child)).join('');

export const isOpenModal = ({ name, props }) =>
  name === 'RCTModalHostView' && props.visible !== false;

/**
 * Mocks React Native's renderer: keeps the tree that React has committed, and sends events to the app.
 * `onCommit` takes each new tree.
 */
export function createViews({ Object }, onCommit) {
  let roots = [];
  let sendToApp;
  let renders = 0;

  /** The app gets an empty object for each node, as on a phone, because worklets capture these objects. */
  const nodes = new WeakMap();
  function wrap(node) {
    const wrapper = new Object();
    nodes.set(wrapper, node);
    return wrapper;
  }
  function clone(wrapper, { props, children }) {
    const node = nodes.get(wrapper);
    const newProps = { ...node.props, ...props };
    return wrap({ ...node, props: newProps, children: children ?? [...node.children] });
  }
  /** React renders what a touch or a typed letter has changed before the next event. */
  let priority = DEFAULT_PRIORITY;
  function send(node, event, payload) {
    priority = DISCRETE_PRIORITY;
    sendToApp(node.handle, event, payload);
    priority = DEFAULT_PRIORITY;
  }

  const manager = {
    createNode(tag, name, _root, props, handle) {
      const node = { tag, name, props: props ?? {}, handle, children: [] };
      if (name.endsWith('ExpoCamera')) setTimeout(send, CAMERA_MS, node, 'topCameraReady', {});
      return wrap(node);
    },
    cloneNode: (node) => clone(node, {}),
    cloneNodeWithNewChildren: (node) => clone(node, { children: [] }),
    cloneNodeWithNewProps: (node, props) => clone(node, { props }),
    cloneNodeWithNewChildrenAndProps: (node, props) => clone(node, { props, children: [] }),
    createChildSet: () => [],
    appendChild(parent, child) {
      nodes.get(parent).children.push(nodes.get(child));
      return parent;
    },
    appendChildToSet: (set, child) => void set.push(nodes.get(child)),
    completeRoot(_root, set) {
      roots = set;
      renders += 1;
      onCommit(roots);
    },
    registerEventHandler(handler) {
      sendToApp = handler;
    },
    findShadowNodeByTag_DEPRECATED: () => null,
    setIsJSResponder() {},
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
    setNativeProps() {},
    dispatchCommand() {},
    unstable_DefaultEventPriority: DEFAULT_PRIORITY,
    unstable_DiscreteEventPriority: DISCRETE_PRIORITY,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => priority,
  };

  const measures = {
    measure: (_node, callback) => callback(...FRAME, 0, 0),
    measureInWindow: (_node, callback) => callback(...FRAME),
    measureLayout: (_node, _relative, _fail, callback) => callback(...FRAME),
  };

  return {
    manager,
    measures,
    send,
    /** The tree's top nodes. */
    roots: () => roots,
    /** How often React has committed a new tree. */
    renders: () => renders,
  };
}
