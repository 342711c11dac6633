const { copyFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withMainApplication } = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

const SOURCE = 'SendPostsOnce.kt';

/** Keeps Android from repeating a POST, such as an order, after its connection has broken. */
module.exports = function withPostsSentOnce(config) {
  return withMainApplication(config, (mod) => {
    copyFileSync(join(__dirname, SOURCE), join(dirname(mod.modResults.path), SOURCE));
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      '    loadReactNative(this)\n',
      '    sendPostsOnce()\n    loadReactNative(this)\n',
    );
    return mod;
  });
};
