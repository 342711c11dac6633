/**
 * Copies a drawable into the Android project and names it in the manifest, once for Firebase and
 * once for CleverTap. Both entries and the file name come from `NAME`, so they can't drift apart.
 */
const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

/**
 * Android allows just lower-case letters, digits and underscores in such a name.
 */
const NAME = 'notification_icon';

/** Sets an icon for notifications. Android would show the app icon as a white square. */
module.exports = function withNotificationIcon(config) {
  const icon = withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/drawable');
      // The folder may not exist yet, and `recursive` also accepts one that does.
      mkdirSync(folder, { recursive: true });
      copyFileSync(join(__dirname, 'notificationIcon.xml'), join(folder, `${NAME}.xml`));
      return mod;
    },
  ]);
  return withAndroidManifest(icon, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const add = AndroidConfig.Manifest.addMetaDataItemToMainApplication;
    add(
      application,
      'com.google.firebase.messaging.default_notification_icon',
      `@drawable/${NAME}`,
      'resource',
    );
    add(application, 'CLEVERTAP_NOTIFICATION_ICON', NAME);
    return mod;
  });
};
