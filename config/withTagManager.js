const { copyFileSync, mkdirSync } = require('node:fs');
const { basename, join, resolve } = require('node:path');
const {
  IOSConfig,
  withAppBuildGradle,
  withDangerousMod,
  withPodfile,
  withXcodeProject,
} = require('expo/config-plugins');
const replaceInTemplate = require('./replaceInTemplate');

/** The tag manager finds its container only under such a name. */
const CONTAINER_NAME = /^GTM-[A-Z0-9]+\.json$/i;

function withContainer(config, platform, file, folder) {
  if (!CONTAINER_NAME.test(basename(file))) {
    throw new Error(`The tag manager's container must keep its name, such as GTM-A1.json: ${file}`);
  }
  return withDangerousMod(config, [
    platform,
    (mod) => {
      const target = join(mod.modRequest.platformProjectRoot, folder);
      mkdirSync(target, { recursive: true });
      copyFileSync(resolve(mod.modRequest.projectRoot, file), join(target, basename(file)));
      return mod;
    },
  ]);
}

function withAndroidTagManager(config, file) {
  const container = withContainer(config, 'android', file, 'app/src/main/assets/containers');
  return withAppBuildGradle(container, (mod) => {
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      '\ndependencies {\n',
      '\ndependencies {\n    runtimeOnly("com.google.android.gms:play-services-tagmanager:18.3.0")\n',
    );
    return mod;
  });
}

function withIosTagManager(config, file) {
  const container = withContainer(config, 'ios', file, 'container');
  const resource = withXcodeProject(container, (mod) => {
    const project = mod.modResults;
    IOSConfig.XcodeUtils.ensureGroupRecursively(project, 'Resources');
    const options = { lastKnownFileType: 'folder', target: project.getFirstTarget().uuid };
    const { fileRef } = project.addResourceFile('container', options);
    // The library writes a missing type as "undefined", and Xcode then treats that as the type.
    delete project.pbxFileReferenceSection()[fileRef].explicitFileType;
    return mod;
  });
  return withPodfile(resource, (mod) => {
    mod.modResults.contents = replaceInTemplate(
      mod.modResults.contents,
      '\n  use_expo_modules!\n',
      "\n  use_expo_modules!\n  pod 'GoogleTagManager', '~> 9.0'\n",
    );
    return mod;
  });
}

/**
 * Adds Google Tag Manager with its container, the file that says where the events of Firebase
 * Analytics go. Android and iOS have separate containers. Without one, the platform gets no tag manager.
 */
module.exports = function withTagManager(config) {
  const file = process.env.TAG_MANAGER_FILE;
  const iosFile = process.env.IOS_TAG_MANAGER_FILE;
  const android = file ? withAndroidTagManager(config, file) : config;
  return iosFile ? withIosTagManager(android, iosFile) : android;
};
