const { readFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/** Declares the same authority as the image picker's provider, and Android accepts only one. */
const UNUSED_PROVIDER = 'com.ReactNativeBlobUtil.Utils.FileProvider';

function withSharedFolder(config) {
  return withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    // Without this, an app can't write to "Downloads" on Android 10.
    application.$['android:requestLegacyExternalStorage'] = 'true';
    const removal = { $: { 'android:name': UNUSED_PROVIDER, 'tools:node': 'remove' } };
    application.provider = [...(application.provider ?? []), removal];
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    return mod;
  });
}

/** This Swift file sets the folder of the app's storage, which holds the customer's data. */
const STORAGE_SOURCE = join(
  dirname(require.resolve('react-native-mmkv/package.json')),
  'ios/HybridMMKVPlatformContext.swift',
);

function withVisibleDocuments(config) {
  return withInfoPlist(config, (mod) => {
    if (readFileSync(STORAGE_SOURCE, 'utf8').includes('.documentDirectory')) {
      throw new Error(
        'Run "npm install" first, which applies the patches: without them, iOS shows the app’s private data in "Files".',
      );
    }
    mod.modResults.UIFileSharingEnabled = true;
    mod.modResults.LSSupportsOpeningDocumentsInPlace = true;
    return mod;
  });
}

/** Makes saved files visible to the customer: in the folder "Downloads", on an iPhone in "Files". */
module.exports = (config) => withVisibleDocuments(withSharedFolder(config));
