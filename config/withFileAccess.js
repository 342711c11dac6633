const { readFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/** The image picker's provider has the same address, and Android takes only one. */
const UNUSED_PROVIDER = 'com.ReactNativeBlobUtil.Utils.FileProvider';

function withSharedFolder(config) {
  return withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    // Android 10 is the one version that would let the app into no folder but its own.
    application.$['android:requestLegacyExternalStorage'] = 'true';
    const removal = { $: { 'android:name': UNUSED_PROVIDER, 'tools:node': 'remove' } };
    application.provider = [...(application.provider ?? []), removal];
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    return mod;
  });
}

/** Names the folder in which an iPhone keeps what the app stores of its customer. */
const STORAGE_FOLDER = join(
  dirname(require.resolve('react-native-mmkv/package.json')),
  'ios/HybridMMKVPlatformContext.swift',
);

function withVisibleDocuments(config) {
  return withInfoPlist(config, (mod) => {
    if (readFileSync(STORAGE_FOLDER, 'utf8').includes('.documentDirectory')) {
      throw new Error(
        '"Files" would show the customer’s data beside the saved files: run "npm install" to apply the patches.',
      );
    }
    mod.modResults.UIFileSharingEnabled = true;
    mod.modResults.LSSupportsOpeningDocumentsInPlace = true;
    return mod;
  });
}

/** Lets her find what the app saves: in the folder "Downloads", on an iPhone in "Files". */
module.exports = (config) => withVisibleDocuments(withSharedFolder(config));
