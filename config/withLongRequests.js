/**
 * Adds Swift code to the iOS app delegate that gives Expo's fetch a session with a time-out of 600
 * seconds, so the app's own shorter time-outs decide.
 */
const { withAppDelegate } = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

const TEN_MINUTES = `    // iOS would end a request after a minute without data, but the app has time-outs of up to five.
    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let configuration = URLSessionConfiguration.default
      configuration.timeoutIntervalForRequest = 600
      return configuration
    }
`;

/** Lets requests take as long on an iPhone as the app’s own time-outs allow. */
module.exports = function withLongRequests(config) {
  return withAppDelegate(config, (mod) => {
    const line = '    let delegate = ReactNativeDelegate()\n';
    // The code goes after the line. Before it, it would separate `-> Bool {` from `let delegate
    // =`, which withCleverTap.js searches for as one text.
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      line,
      `${line}${TEN_MINUTES}`,
    );
    return mod;
  });
};
