const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const root = join(__dirname, '../..');
const APP_ENTRY = /^(\.\/)?src\/app\/index(\.ts)?$/;

// The app's own bundler with another way in: the gallery page stands in for the app.
const config = getDefaultConfig(root);
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, APP_ENTRY.test(name) ? './e2e/gallery/index' : name, platform);

module.exports = config;
