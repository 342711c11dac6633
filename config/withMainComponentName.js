/**
 * Edits the Android main activity and the iOS app delegate so that both name the same root
 * component. Each edit throws if Expo's template has changed.
 */
const { withMainActivity, withAppDelegate } = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

/**
 * Has to equal the name under which JavaScript registers its root component, or React Native finds
 * nothing to show.
 */
const COMPONENT = 'tarvel';

/** Makes both native projects start the component "tarvel". Expo's template starts "main". */
module.exports = function withMainComponentName(config) {
  const android = withMainActivity(config, (mod) => {
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      'getMainComponentName(): String = "main"',
      `getMainComponentName(): String = "${COMPONENT}"`,
    );
    return mod;
  });
  return withAppDelegate(android, (mod) => {
    const factory = '  var reactNativeFactory: RCTReactNativeFactory?\n';
    // Unlike on Android, no name is replaced: the matched property stays, and a new one follows
    // it.
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      factory,
      `${factory}  let reactNativeFactoryModuleName = "${COMPONENT}"\n`,
    );
    return mod;
  });
};
