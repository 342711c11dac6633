const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** The image picker's provider has the same address, and Android takes only one. */
const UNUSED_PROVIDER = 'com.ReactNativeBlobUtil.Utils.FileProvider';

/** Lets the app save files into the folder "Downloads". */
module.exports = function withFileAccess(config) {
  return withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    // Android 10 is the one version that would let the app into no folder but its own.
    application.$['android:requestLegacyExternalStorage'] = 'true';
    const removal = { $: { 'android:name': UNUSED_PROVIDER, 'tools:node': 'remove' } };
    application.provider = [...(application.provider ?? []), removal];
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    return mod;
  });
};
