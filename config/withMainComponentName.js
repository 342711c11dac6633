const { withMainActivity, withAppDelegate } = require('expo/config-plugins');

const COMPONENT = 'tarvel';

function rename(contents, from, to) {
  if (!contents.includes(from)) {
    throw new Error(`The native template no longer holds ${from}: the app would not start.`);
  }
  return contents.replace(from, to);
}

/** The native shell starts the component that the app registers, not the template's "main". */
module.exports = function withMainComponentName(config) {
  const android = withMainActivity(config, (mod) => {
    mod.modResults.contents = rename(
      mod.modResults.contents,
      'getMainComponentName(): String = "main"',
      `getMainComponentName(): String = "${COMPONENT}"`,
    );
    return mod;
  });
  return withAppDelegate(android, (mod) => {
    mod.modResults.contents = rename(
      mod.modResults.contents,
      'withModuleName: "main"',
      `withModuleName: "${COMPONENT}"`,
    );
    return mod;
  });
};
