/** The test framework loads a module later by `require` only. */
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

/** Only the phone runs animations on a thread of their own, with a copy of their code. */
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
