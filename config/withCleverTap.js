/**
 * Writes CleverTap's account and start-up code into the native projects that Expo generates. The
 * exported function chains two steps: `withAccount` fills the Android manifest and the Info.plist,
 * then `withLaunch` edits the app delegate and the main application. Each step registers mods on
 * the config and passes it on, so a step that didn't return it would break the chain.
 */
const {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withMainApplication,
} = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

/**
 * The release check searches this file for `process.env.… ??` followed by a default with
 * "development". It therefore demands the account and the token, but not the region, whose default
 * is "in1".
 */
const account = {
  CLEVERTAP_ACCOUNT_ID: process.env.CLEVERTAP_ACCOUNT_ID ?? 'development',
  CLEVERTAP_TOKEN: process.env.CLEVERTAP_TOKEN ?? 'development',
  CLEVERTAP_REGION: process.env.CLEVERTAP_REGION ?? 'in1',
};

function withAccount(config) {
  const android = withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    for (const [name, value] of Object.entries(account)) {
      AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, name, value);
    }
    return mod;
  });
  return withInfoPlist(android, (mod) => {
    mod.modResults.CleverTapAccountID = account.CLEVERTAP_ACCOUNT_ID;
    mod.modResults.CleverTapToken = account.CLEVERTAP_TOKEN;
    mod.modResults.CleverTapRegion = account.CLEVERTAP_REGION;
    return mod;
  });
}

/**
 * `setUrlDelegate(self)` compiles only because `IOS_LINKS` makes the app delegate a
 * `CleverTapURLDelegate`, so both texts have to go in together.
 */
const IOS_LAUNCH = `
    CleverTap.autoIntegrate()
    CleverTap.sharedInstance()?.setUrlDelegate(self)
    CleverTapReactManager.sharedInstance()?.applicationDidLaunch(options: launchOptions)
`;

const IOS_LINKS = `
extension AppDelegate: CleverTapURLDelegate {
  /// Opens the links of campaigns in the app. CleverTap would open them in the browser.
  func shouldHandleCleverTap(_ url: URL?, for channel: CleverTapChannel) -> Bool {
    if let url {
      // If the app has just been launched, JavaScript misses the event below, and reads this link.
      CleverTapReactManager.sharedInstance()?.launchDeepLink = url.absoluteString
      RCTLinkingManager.application(UIApplication.shared, open: url, options: [:])
    }
    return false
  }
}
`;

/** Starts the SDK with the app, so that it counts launches and, on iOS, receives the push token. */
function withLaunch(config) {
  const ios = withAppDelegate(config, (mod) => {
    // Pairs of a text in the template and its replacement, which repeats that text to keep it. The
    // second includes `let delegate =` to find the launch method, not another one that returns a
    // Bool.
    const edits = [
      ['import React\n', 'import CleverTapReact\nimport CleverTapSDK\nimport React\n'],
      [') -> Bool {\n    let delegate =', `) -> Bool {${IOS_LAUNCH}\n    let delegate =`],
      ['\nclass ReactNativeDelegate', `${IOS_LINKS}\nclass ReactNativeDelegate`],
    ];
    // Each edit works on the result of the one before. A text that isn't found throws, which stops
    // the build's preparation.
    mod.modResults.contents = edits.reduce(
      (contents, [from, to]) => replaceInTemplate(contents, from, to),
      mod.modResults.contents,
    );
    return mod;
  });
  return withMainApplication(ios, (mod) => {
    // The lifecycle callback has to be registered before `super.onCreate()`, the React Native part
    // follows after it.
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      '    super.onCreate()\n',
      '    com.clevertap.android.sdk.ActivityLifecycleCallback.register(this)\n' +
        '    super.onCreate()\n' +
        '    com.clevertap.react.CleverTapRnAPI.initReactNativeIntegration(this)\n',
    );
    return mod;
  });
}

/** Configures CleverTap, whose package has no Expo plugin. */
module.exports = (config) => withLaunch(withAccount(config));
