const config = require('../../metro.config');

const APP_ENTRY = /^(\.\/)?src\/app\/index(\.ts)?$/;

// The app's own Metro configuration with another entry file: it bundles the gallery instead of the app.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  resolveRequest(context, APP_ENTRY.test(name) ? './e2e/gallery/index' : name, platform);

module.exports = config;
