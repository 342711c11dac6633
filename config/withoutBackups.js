const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Excludes the app's data from Android's backups, because several packages store session tokens in it.
 * If a package's manifest allows backups, the build fails unless `tools:replace` is set.
 */
module.exports = function withoutBackups(config) {
  const own = { ...config, android: { ...config.android, allowBackup: false } };
  return withAndroidManifest(own, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['tools:replace'] = 'android:allowBackup';
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    return mod;
  });
};
