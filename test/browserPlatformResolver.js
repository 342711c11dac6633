const { existsSync } = require('node:fs');
const { join, sep } = require('node:path');
const resolve = require('@react-native/jest-preset/jest/resolver');

const PLATFORM = join(__dirname, '..', 'src', 'platform') + sep;

/** Takes the browser's variant of each platform module, so that tests reach the local backend. */
module.exports = (path, options) => {
  const file = resolve(path, options);
  if (!file.startsWith(PLATFORM)) return file;
  const browserFile = file.replace(/(?<!\.web)\.(tsx?)$/, '.web.$1');
  return existsSync(browserFile) ? browserFile : file;
};
