const { join } = require('node:path');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

// Lets the error monitor match its reports with the source maps, and leaves out what only its
// browser version needs.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false });

// A module runs when it is first used. Otherwise all of them would run before the app can draw.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The bundler resolves such a late import like a `require`, and any other like an `import`. Some
// packages have a build for each, and both would get in: this takes the same one for both.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest({ ...context, isESMImport: false }, name, platform);

// Lets a browser fetch what the later screens share after the first one.
config.transformer.asyncRequireModulePath = join(__dirname, 'src/platform/importModule.js');

module.exports = config;
