const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const isGiven = (word) => process.argv.includes(word);

const FIREBASE_FILE = 'the Firebase file, without which nobody can sign in';

const SETTINGS = 'src/config/settings.ts';

/** The settings whose default is the local backend, which a customer's phone can't reach. */
function findAddresses() {
  const source = readFileSync(join(__dirname, '..', SETTINGS), 'utf8');
  const names = source.matchAll(/process\.env\.(\w+) \?\?[^,]*localBackendUrl/g);
  return Object.fromEntries([...names].map(([, name]) => [name, `an address: see ${SETTINGS}`]));
}

/** Without these a build would succeed, but its app wouldn't work for customers. */
const NEEDED = {
  APP_VERSION: 'such as "4.11.0", and newer than the one in the store',
  EXPO_PUBLIC_ENV: '"production"; with any other word payments are only tests',
  EXPO_PUBLIC_ANDROID_API_KEY: 'Google’s key for the map and for addresses',
  ...(isGiven('ios')
    ? {
        IOS_GOOGLE_SERVICES_FILE: FIREBASE_FILE,
        IOS_GOOGLE_MAPS_KEY: 'Google’s key for the map',
        EXPO_PUBLIC_IOS_APP_ID: 'the app’s number in the App Store, where updates are found',
      }
    : { GOOGLE_SERVICES_FILE: FIREBASE_FILE }),
  ...findAddresses(),
};

/** Only release builds embed the JavaScript. Development builds load it from Metro. */
const isEmbedding = isGiven('export:embed') && process.env.NODE_ENV === 'production';

/** Throws if settings are missing for a release. Other builds and commands don't need them. */
module.exports = function checkReleaseSettings() {
  const purpose = process.env.EXPO_PUBLIC_ENV || (isEmbedding ? 'production' : 'development');
  const isRelease = purpose === 'production' && (isEmbedding || isGiven('prebuild'));
  const missing = Object.entries(NEEDED).filter(([name]) => !process.env[name]);
  if (!isRelease || missing.length === 0) return;
  throw new Error(
    [
      'These settings are missing for a release:',
      ...missing.map(([name, meaning]) => `- ${name} (${meaning})`),
      'Set them and begin again with "npx expo prebuild --clean". For a build that is only to be tried',
      'out, set EXPO_PUBLIC_ENV=development.',
    ].join('\n'),
  );
};
