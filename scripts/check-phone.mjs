// Checks the phone app without a phone, an Android SDK or Xcode:
// - The bundle compiles to Hermes bytecode, and contains no `.web.ts` file.
// - With mocked native modules, the bundles for Android and iPhones serve a customer from the first start to
//   an order and a return.
// - The generated Android and iOS projects have the settings that the app relies on.
// - A release without its settings isn't built.
// - The patches fit the installed packages.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import upiApps from '../config/upiApps.js';
import { filesBelow } from './files.mjs';
import { exportBundle } from './phone/exportBundle.mjs';
import { run } from './run.mjs';

const HERMES_MAGIC = 'c61fbc03';
const MAIN_DOMAIN = process.env.EXPO_PUBLIC_MAIN_DOMAIN ?? 'tarvel.example';
const PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'RECORD_AUDIO',
  'WRITE_EXTERNAL_STORAGE',
];
const MANIFEST_ENTRIES = [
  'CLEVERTAP_ACCOUNT_ID',
  'CLEVERTAP_NOTIFICATION_ICON',
  'com.facebook.sdk.ApplicationId',
  'com.google.android.geo.API_KEY',
  'com.google.firebase.messaging.default_notification_icon',
];
const BUILD_PLUGINS = ['google-services', 'firebase.crashlytics', 'firebase-perf', 'sentry.gradle'];
const IOS_REASONS = [
  'Camera',
  'FaceID',
  'LocationWhenInUse',
  'Microphone',
  'Motion',
  'PhotoLibrary',
  'SpeechRecognition',
];
const IOS_LAUNCH = [
  'CleverTap.autoIntegrate()',
  'CleverTap.sharedInstance()?.setUrlDelegate(self)',
  'CleverTapReactManager.sharedInstance()?.applicationDidLaunch(options: launchOptions)',
  'ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider',
];
const CONTAINER = 'GTM-CHECK.json';
/** The settings with which the native projects are generated. */
const RELEASE = {
  APP_VERSION: '4.11.0',
  APP_BUILD: '411',
  EXPO_PUBLIC_DYNAMIC_LINK_HOSTS: '',
  TAG_MANAGER_FILE: `dist/${CONTAINER}`,
  IOS_TAG_MANAGER_FILE: `dist/${CONTAINER}`,
};
const REQUIRED_SETTINGS = [
  'APP_VERSION',
  'EXPO_PUBLIC_ENV',
  'EXPO_PUBLIC_API_URL',
  'EXPO_PUBLIC_WEBSITE_URL',
  'EXPO_PUBLIC_GOOGLE_PLACES_URL',
  'EXPO_PUBLIC_TICKETS_BUCKET',
  'EXPO_PUBLIC_WEB_CLIENT_ID',
  'FACEBOOK_CLIENT_TOKEN',
  'GOOGLE_SERVICES_FILE',
  'EXPO_PUBLIC_ANDROID_API_KEY',
];
/** Files that belong to the browser version or to the tests. */
const FOREIGN_SOURCES = /^\/(backend|e2e|test)\/|^\/src\/.*\.web\.tsx?$|\/react-native-web\//;

const failures = [];
function check(what, isTrue) {
  if (!isTrue) failures.push(what);
}

const read = (file) => readFileSync(file, 'utf8');

async function checkBundle() {
  const files = await exportBundle('dist/phone', ['--source-maps', 'external']);
  const bundles = files.filter((file) => file.endsWith('.hbc'));
  check('The bundle compiles to Hermes bytecode', bundles.length > 0);
  for (const bundle of bundles) {
    const magic = readFileSync(bundle).subarray(0, 4).toString('hex');
    check(`${bundle} is Hermes bytecode`, magic === HERMES_MAGIC);
  }
  const sources = files
    .filter((file) => file.endsWith('.hbc.map'))
    .flatMap((file) => JSON.parse(read(file)).sources);
  check('The source map names the app’s modules', sources.includes('/src/app/index.ts'));
  for (const source of sources.filter((name) => FOREIGN_SOURCES.test(name))) {
    check(`The phone bundle doesn’t contain ${source}`, false);
  }
}

const tryApp = (files) =>
  run('tsx', ['scripts/try-phone-app.mjs', ...files.filter((file) => file.endsWith('.js'))]);

async function generateProject(platform) {
  const options = ['--platform', platform, '--clean', '--no-install'];
  const template = ['--template', './node_modules/expo/template.tgz'];
  await run('expo', ['prebuild', ...options, ...template], { CI: '1', ...RELEASE });
}

function checkAndroidProject() {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const build = read('android/app/build.gradle');
  const sources = filesBelow('android/app/src').filter((file) => file.endsWith('.kt'));
  const code = sources.map(read).join('\n');
  const component = 'getMainComponentName(): String = "tarvel"';
  check('The main component is "tarvel"', code.includes(component));
  check(
    'The Android app doesn’t repeat a POST',
    code.includes('    sendPostsOnce()\n    loadReactNative(this)\n') &&
      code.includes('fun sendPostsOnce('),
  );
  for (const permission of PERMISSIONS) {
    const line = `<uses-permission android:name="android.permission.${permission}"`;
    check(`The manifest asks for ${permission}`, manifest.includes(line));
  }
  for (const host of [MAIN_DOMAIN, `www.${MAIN_DOMAIN}`, `help.${MAIN_DOMAIN}`]) {
    const line = `<data android:scheme="https" android:host="${host}"/>`;
    check(`Links to ${host} open the app`, manifest.includes(line));
  }
  check(
    'An empty EXPO_PUBLIC_DYNAMIC_LINK_HOSTS adds no host',
    !manifest.includes('android:host=""'),
  );
  for (const [, path] of read('src/links/linkRows.ts').matchAll(/pathHas\('(.+?)'\)/g)) {
    const line = `android:pathPrefix="${path}"`;
    check(`Links to ${path} open the app: see config/linkFilters.js`, manifest.includes(line));
  }
  for (const entry of MANIFEST_ENTRIES) {
    check(`The manifest holds ${entry}`, manifest.includes(`android:name="${entry}"`));
  }
  check(
    'Android 10 lets the app save files into "Downloads"',
    manifest.includes('android:requestLegacyExternalStorage="true"'),
  );
  check(
    'Backups leave the app’s data out, even if a package’s manifest allows them',
    manifest.includes('android:allowBackup="false"') &&
      manifest.includes('tools:replace="android:allowBackup"'),
  );
  check(
    'The manifest removes the file provider that conflicts with the image picker’s',
    /<provider android:name="com\.ReactNativeBlobUtil[^"]+" tools:node="remove"\/>/.test(manifest),
  );
  check(
    'The Android build finds Paytm’s SDK',
    read('android/gradle.properties').includes('artifactory.paytm.in'),
  );
  for (const plugin of BUILD_PLUGINS) {
    check(`The Android build applies ${plugin}`, build.includes(plugin));
  }
  check(
    'The Android app has the release’s version',
    build.includes(`versionName "${RELEASE.APP_VERSION}"`) &&
      build.includes(`versionCode ${RELEASE.APP_BUILD}\n`),
  );
  check(
    'The Android app has the tag manager and its container',
    build.includes('play-services-tagmanager') &&
      existsSync(`android/app/src/main/assets/containers/${CONTAINER}`),
  );
}

function checkIosProject() {
  const info = read('ios/Tarvel/Info.plist');
  const reasons = [...info.matchAll(/<key>NS(\w+)UsageDescription<\/key>/g)].map(
    ([, name]) => name,
  );
  check(
    `Info.plist explains the permissions ${IOS_REASONS.join(', ')} (it has ${reasons.join(', ')})`,
    reasons.sort().join() === IOS_REASONS.join(),
  );
  for (const app of upiApps) {
    check(
      `iOS tells Razorpay whether ${app} is installed`,
      info.includes(`<string>${app}</string>`),
    );
  }
  const [, firebaseApp = ''] =
    read('ios/Tarvel/GoogleService-Info.plist').match(/<string>(1:\d+:ios:\w+)</) ?? [];
  check(
    'Firebase’s reCAPTCHA page for phone numbers can open the app again',
    info.includes(`<string>app-${firebaseApp.replaceAll(':', '-')}</string>`),
  );
  check(
    'The iOS app can receive push messages',
    read('ios/Tarvel/Tarvel.entitlements').includes('aps-environment') &&
      info.includes('<string>remote-notification</string>'),
  );
  check(
    '"Files" shows what the iOS app saves',
    /<key>UIFileSharingEnabled<\/key>\s*<true\/>/.test(info) &&
      /<key>LSSupportsOpeningDocumentsInPlace<\/key>\s*<true\/>/.test(info),
  );
  check(
    'The iOS app has the release’s version',
    info.includes(`<string>${RELEASE.APP_VERSION}</string>`) &&
      info.includes(`<string>${RELEASE.APP_BUILD}</string>`),
  );
  check(
    'The iOS app has the tag manager and its container',
    read('ios/Podfile').includes("pod 'GoogleTagManager'") &&
      read('ios/Tarvel.xcodeproj/project.pbxproj').includes('/* container in Resources */') &&
      existsSync(`ios/container/${CONTAINER}`),
  );
  const delegate = read('ios/Tarvel/AppDelegate.swift');
  for (const call of IOS_LAUNCH) {
    check(`The iOS app calls ${call} as it starts`, delegate.includes(call));
  }
  const component = 'reactNativeFactoryModuleName = "tarvel"';
  check('The main component of the iOS app is "tarvel"', delegate.includes(component));
  check(
    'The iOS app uses scenes',
    info.includes('<key>UIApplicationSceneManifest</key>') &&
      info.includes('<string>EXExpoAppSceneDelegate</string>') &&
      delegate.includes('ExpoReactNativeFactoryProvider'),
  );
}

async function checkNativeProjects() {
  writeFileSync(RELEASE.TAG_MANAGER_FILE, '{}');
  await generateProject('android');
  await generateProject('ios');
  checkAndroidProject();
  checkIosProject();
}

function checkLinkedPackages() {
  const output = execFileSync(
    'node_modules/.bin/expo-modules-autolinking',
    ['react-native-config', '--platform', 'android', '--json'],
    { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] },
  );
  const linked = JSON.parse(output).dependencies;
  for (const name of Object.keys(JSON.parse(read('package.json')).dependencies)) {
    const folder = join('node_modules', name);
    const isNative = existsSync(join(folder, 'android'));
    const isExpoModule = existsSync(join(folder, 'expo-module.config.json'));
    check(`The Android project links ${name}`, !isNative || isExpoModule || name in linked);
  }
}

/** Bundles like a release build, which must fail and name the missing settings. */
function checkReleaseSettings() {
  const options = ['--platform', 'android', '--dev', 'false', '--entry-file', 'src/app/index.ts'];
  const unset = Object.fromEntries(REQUIRED_SETTINGS.map((name) => [name, undefined]));
  const { stderr } = spawnSync(
    'node_modules/.bin/expo',
    ['export:embed', ...options, '--bundle-output', 'dist/release.js'],
    { encoding: 'utf8', env: { ...process.env, ...unset } },
  );
  for (const name of REQUIRED_SETTINGS) {
    check(`No release is built without ${name}`, stderr.includes(`- ${name} `));
  }
}

// Applies patches that are newer than the installed packages. Fails if an applied patch has changed.
await run('npm', ['run', '--silent', 'postinstall']);
checkReleaseSettings();
// Not in parallel with `checkBundle`, which then finds the compiled modules in Metro's cache.
const readable = ['--no-bytecode', '--no-minify'];
const android = await exportBundle('dist/phone-scripts', readable);
const iphone = await exportBundle('dist/iphone-scripts', readable, 'ios');
await Promise.all([checkBundle(), tryApp(android), tryApp(iphone), checkNativeProjects()]);
checkLinkedPackages();
if (failures.length > 0) {
  console.error(`\nThe phone build is broken. Failed checks:\n- ${failures.join('\n- ')}`);
  process.exit(1);
}
console.log('\nThe phone build check has passed.');
