import vm from 'node:vm';

/** Features of Node.js that Hermes, the phone's JavaScript engine, lacks. */
const MISSING = {
  globalThis: ['Atomics', 'Iterator', 'SharedArrayBuffer', 'WebAssembly', 'console'],
  Object: ['groupBy'],
  Map: ['groupBy'],
  Array: ['fromAsync'],
  Promise: ['try', 'withResolvers'],
  Intl: ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
  // `Iterator.prototype`: the global `Iterator` is deleted above, and Node.js 20 has none.
  'Object.getPrototypeOf(Object.getPrototypeOf([].values()))': [
    ...['drop', 'every', 'filter', 'find', 'flatMap', 'forEach', 'map', 'reduce', 'some', 'take'],
    'toArray',
  ],
};

/** A JavaScript context like Hermes: only the language, no API of Node.js or a browser. */
export function createEngine() {
  const context = vm.createContext({});
  const evaluate = (code, filename) => vm.runInContext(code, context, { filename });
  for (const [owner, names] of Object.entries(MISSING)) {
    names.forEach((name) => evaluate(`delete (${owner}).${name}`));
  }
  return { evaluate, global: evaluate('globalThis') };
}
