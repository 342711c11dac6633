const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

const account = {
  CLEVERTAP_ACCOUNT_ID: process.env.CLEVERTAP_ACCOUNT_ID ?? 'development',
  CLEVERTAP_TOKEN: process.env.CLEVERTAP_TOKEN ?? 'development',
  CLEVERTAP_REGION: process.env.CLEVERTAP_REGION ?? 'in1',
};

/** CleverTap ships no plugin of its own: its account goes into both native projects here. */
module.exports = function withCleverTap(config) {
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
};
