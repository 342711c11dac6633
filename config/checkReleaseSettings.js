const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const isGiven = (word) => process.argv.includes(word);

const FIREBASE_FILE = 'the Firebase file, without which nobody can sign in';

const FILES_WITH_DEFAULTS = ['src/config/settings.ts', 'app.config.ts', 'config/withCleverTap.js'];

/**
 * The settings whose default works only in development: it is the local backend, or a placeholder such as
 * 'tarvel-development'. Returns each with the file that explains it.
 */
function findDevelopmentDefaults() {
  const names = FILES_WITH_DEFAULTS.flatMap((file) => {
    const source = readFileSync(join(__dirname, '..', file), 'utf8');
    const matches = source.matchAll(
      /process\.env\.(\w+) \?\?[^,;]*?(localBackend|development|'LOCAL')/gi,
    );
    return [...matches].map(([, name]) => [name, `see ${file}`]);
  });
  return Object.fromEntries(names.filter(([name]) => isGiven('ios') || !/(^|_)IOS_/.test(name)));
}

/** Without these a build would succeed, but its app wouldn't work for customers. */
const NEEDED = {
  ...findDevelopmentDefaults(),
  APP_VERSION: 'such as "4.11.0", and newer than the one in the store',
  EXPO_PUBLIC_ENV: '"production"; with any other word payments are only tests',
  EXPO_PUBLIC_FACEBOOK_APP_ID: 'the app’s number at Facebook, for the sign-in',
  ...(isGiven('ios')
    ? {
        IOS_GOOGLE_SERVICES_FILE: FIREBASE_FILE,
        EXPO_PUBLIC_IOS_APP_ID: 'the app’s number in the App Store, where updates are found',
      }
    : { GOOGLE_SERVICES_FILE: FIREBASE_FILE }),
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
