const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Keeps the app's data out of backups: several packages keep a session in it. The build would stop
 * where a package's own manifest allows them, unless this one is told to win.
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
