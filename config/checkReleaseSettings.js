const isForIos = process.argv.includes('ios');

/** What an app would lack without anybody noticing before its customers do. */
const NEEDED = {
  EXPO_PUBLIC_ENV: '"production"; with any other word payments are only tests',
  EXPO_PUBLIC_API_URL: 'the address of the marketplace’s API',
  [isForIos ? 'IOS_GOOGLE_SERVICES_FILE' : 'GOOGLE_SERVICES_FILE']:
    'the Firebase file, without which nobody can sign in',
  EXPO_PUBLIC_ANDROID_API_KEY: 'Google’s key for the map',
};

/** This command puts the scripts into the app itself, where a build under development loads them. */
const isEmbedding = process.argv.includes('export:embed') && process.env.NODE_ENV === 'production';

/** Stops a release that lacks settings. Any other build does without them. */
module.exports = function checkReleaseSettings() {
  const purpose = process.env.EXPO_PUBLIC_ENV;
  const isRelease = purpose ? purpose === 'production' : isEmbedding;
  const missing = Object.entries(NEEDED).filter(([name]) => !process.env[name]);
  if (!isRelease || missing.length === 0) return;
  const lines = missing.map(([name, meaning]) => `- ${name} (${meaning})`);
  throw new Error(`These settings are missing for a release:\n${lines.join('\n')}`);
};
