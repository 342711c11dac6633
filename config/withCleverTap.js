const {
  AndroidConfig,
  withAndroidManifest,
  withInfoPlist,
  withMainApplication,
} = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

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

/** The SDK must see the app start, to count its launches. */
function withLaunch(config) {
  return withMainApplication(config, (mod) => {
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

/** CleverTap ships no plugin of its own. */
module.exports = (config) => withLaunch(withAccount(config));
