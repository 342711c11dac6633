/** Mocks the native views: stores the rendered tree, and sends touches to the app. */
export function createViews({ Object }) {
  let roots = [];
  let sendToApp;
  let renders = 0;
  const nodes = new WeakMap();
  /** The app gets an empty object for each node, as on a phone, because worklets capture these objects. */
  const wrap = (node) => {
    const wrapper = new Object();
    nodes.set(wrapper, node);
    return wrapper;
  };
  const clone = (wrapper, { props, children }) => {
    const node = nodes.get(wrapper);
    const newProps = { ...node.props, ...props };
    return wrap({ ...node, props: newProps, children: children ?? [...node.children] });
  };
  const frame = [0, 0, 400, 900];

  const manager = {
    createNode: (tag, name, _root, props, handle) =>
      wrap({ tag, name, props, handle, children: [] }),
    cloneNode: (node) => clone(node, {}),
    cloneNodeWithNewChildren: (node) => clone(node, { children: [] }),
    cloneNodeWithNewProps: (node, props) => clone(node, { props }),
    cloneNodeWithNewChildrenAndProps: (node, props) => clone(node, { props, children: [] }),
    createChildSet: () => [],
    appendChild(parent, child) {
      nodes.get(parent).children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => void set.push(child),
    completeRoot(_root, set) {
      roots = set;
      renders += 1;
    },
    registerEventHandler(handler) {
      sendToApp = handler;
    },
    measure: (_node, callback) => callback(...frame, 0, 0),
    measureInWindow: (_node, callback) => callback(...frame),
    measureLayout: (_node, _relative, _fail, callback) => callback(...frame),
    getBoundingClientRect: () => frame,
    compareDocumentPosition: () => 0,
    findShadowNodeByTag_DEPRECATED: () => null,
    setIsJSResponder() {},
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
    setNativeProps() {},
    dispatchCommand() {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  const below = (wrapper) => {
    const node = nodes.get(wrapper);
    return [node, ...node.children.flatMap(below)];
  };
  const all = () => roots.flatMap(below);
  const textOf = (node) =>
    (node.props.text ?? '') + node.children.map((child) => textOf(nodes.get(child))).join('');
  const isNamed = (node, name) =>
    node.props?.accessibilityLabel === name || (node.props?.role && textOf(node) === name);

  return {
    manager,
    /** How often React has committed a new tree. */
    renders: () => renders,
    texts: () => all().flatMap((node) => (node.name === 'RCTText' ? textOf(node) : [])),
    /** The names of the navigators' screens, oldest first. */
    screens: () => all().flatMap(({ props }) => props?.screenId?.split('-')[0] ?? []),
    /** The last control with this label or text. */
    find: (name) => all().findLast((node) => isNamed(node, name)),
    press({ tag, handle }) {
      const touch = {
        target: tag,
        identifier: 0,
        pageX: 5,
        pageY: 5,
        timestamp: performance.now(),
      };
      const event = { ...touch, changedTouches: [touch] };
      sendToApp(handle, 'topTouchStart', { ...event, touches: [touch] });
      sendToApp(handle, 'topTouchEnd', { ...event, touches: [] });
    },
  };
}
