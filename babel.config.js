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

module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    env: { test: { plugins: [importByRequire] } },
  };
};
