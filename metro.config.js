const { join } = require('node:path');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

// Adds the ids by which Sentry finds a report's source maps, and leaves out Session Replay for browsers.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false });

// A module runs when it is first used. Otherwise all of them would run before the app can draw.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Metro resolves an inlined import as a `require`, and any other as an ES import. Some packages have a
// separate build for each, and both would be bundled: always take the one for `require`.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest({ ...context, isESMImport: false }, name, platform);

// Called for each `import()`. In a browser, it also loads the code that the later screens share.
config.transformer.asyncRequireModulePath = join(__dirname, 'src/platform/importModule.js');

module.exports = config;
