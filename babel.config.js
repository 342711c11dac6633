/** Jest supports `import()` only with an experimental option of Node.js: replace it by `require`. */
const importByRequire = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(PATH))');
  return {
    visitor: {
      Import({ parentPath }) {
        parentPath.replaceWith(load({ PATH: parentPath.node.arguments[0] }));
      },
    },
  };
};

/**
 * In a browser, animations run on the main thread: leave out the copies of their code that the phone needs.
 */
const animationsInBrowser = () => ({
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
});

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: isBrowser
      ? [animationsInBrowser, ['babel-preset-expo', { worklets: false, reanimated: false }]]
      : ['babel-preset-expo'],
    env: { test: { plugins: [importByRequire] } },
  };
};
