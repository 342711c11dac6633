import type { ExpoConfig } from 'expo/config';
import checkReleaseSettings from './config/checkReleaseSettings';
import linkFilters from './config/linkFilters';
import upiApps from './config/upiApps';

checkReleaseSettings();

// A release sets these variables. The defaults build a phone app for the local backend.
const mainDomain = process.env.EXPO_PUBLIC_MAIN_DOMAIN ?? 'tarvel.example';
// None by default: on Android 7 to 11 a single host that doesn't exist stops all links from opening the app.
const dynamicLinkHosts = (process.env.EXPO_PUBLIC_DYNAMIC_LINK_HOSTS ?? '')
  .split(',')
  .filter(Boolean);
const facebookAppId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '100000000000000';

/** The stores refuse an upload whose number isn't higher than the last one. */
const buildNumber = process.env.APP_BUILD ?? '1';

/** Google's key for the map. `settings.ts` passes the same key to Google's web services. */
const googleMapsKey = process.env.EXPO_PUBLIC_ANDROID_API_KEY ?? 'DEVELOPMENT';

const config: ExpoConfig = {
  name: 'Tarvel',
  slug: 'tarvel',
  version: process.env.APP_VERSION ?? '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  platforms: ['android', 'ios', 'web'],
  scheme: 'tarvel',
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/icon.png' },
  android: {
    package: 'com.tarvel.shop',
    versionCode: Number(buildNumber),
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE ?? './config/google-services.json',
    adaptiveIcon: {
      foregroundImage: './src/assets/icon-foreground.png',
      backgroundColor: '#12477A',
    },
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'ACCESS_NETWORK_STATE',
      'CAMERA',
      'INTERNET',
      'POST_NOTIFICATIONS',
      'RECORD_AUDIO',
      'VIBRATE',
    ],
    blockedPermissions: ['SYSTEM_ALERT_WINDOW'],
    intentFilters: linkFilters(mainDomain, dynamicLinkHosts),
  },
  ios: {
    bundleIdentifier: 'com.tarvel.shop',
    buildNumber,
    // The app encrypts only connections and sign-ins. Without this, Apple asks at each upload.
    config: { usesNonExemptEncryption: false },
    usesAppleSignIn: true,
    googleServicesFile: process.env.IOS_GOOGLE_SERVICES_FILE ?? './config/GoogleService-Info.plist',
    associatedDomains: [
      mainDomain,
      `www.${mainDomain}`,
      `help.${mainDomain}`,
      ...dynamicLinkHosts,
    ].map((host) => `applinks:${host}`),
    // Xcode changes this to "production" when it signs for the App Store.
    entitlements: { 'aps-environment': 'development' },
    infoPlist: {
      UIBackgroundModes: ['remote-notification'],
      // Razorpay offers the UPI apps that are installed. iOS tells it only about those named here.
      LSApplicationQueriesSchemes: upiApps,
      NSCameraUsageDescription:
        'Take photos of parts and number plates to find what fits your car, and of what you return.',
      NSLocationWhenInUseUsageDescription:
        'Your location is used to fill in your delivery address.',
      NSMicrophoneUsageDescription: 'Search for parts by voice.',
      NSPhotoLibraryUsageDescription:
        'Choose photos of parts and number plates to find what fits your car, and of what you return.',
      NSFaceIDUsageDescription: 'Sign in with Face ID instead of a password.',
    },
  },
  plugins: [
    './config/withMainComponentName',
    './config/withCleverTap',
    './config/withOpenedLinks',
    './config/withNotificationIcon',
    './config/withFileAccess',
    './config/withTagManager',
    './config/withoutBackups',
    './config/withPostsSentOnce',
    './config/withLongRequests',
    [
      'expo-splash-screen',
      { image: './src/assets/icon-foreground.png', imageWidth: 180, backgroundColor: '#12477A' },
    ],
    'expo-secure-store',
    [
      'expo-font',
      {
        fonts: ['Regular', 'Medium', 'SemiBold', 'Bold', 'Black'].map(
          (weight) => `./src/assets/fonts/Inter-${weight}.ttf`,
        ),
      },
    ],
    'expo-asset',
    ['expo-camera', { barcodeScannerEnabled: false }],
    [
      'expo-build-properties',
      {
        ios: {
          // On iOS Firebase's packages are frameworks, which the app links statically.
          useFrameworks: 'static',
          // Without UIKit scenes, an app built with Xcode 27 crashes at launch.
          enableSceneSupport: true,
        },
        // The only repository with Paytm's SDK.
        android: { extraMavenRepos: ['https://artifactory.paytm.in/libs-release-local'] },
      },
    ],
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/auth',
    '@react-native-firebase/crashlytics',
    '@react-native-firebase/perf',
    [
      '@react-native-google-signin/google-signin',
      {
        iosUrlScheme:
          process.env.IOS_GOOGLE_URL_SCHEME ?? 'com.googleusercontent.apps.tarvel-development',
      },
    ],
    [
      'react-native-fbsdk-next',
      {
        appID: facebookAppId,
        clientToken: process.env.FACEBOOK_CLIENT_TOKEN ?? 'development',
        displayName: 'Tarvel',
        scheme: `fb${facebookAppId}`,
      },
    ],
    [
      'react-native-permissions',
      { iosPermissions: ['Camera', 'LocationWhenInUse', 'Microphone', 'Notifications'] },
    ],
    ['expo-speech-recognition', { speechRecognitionPermission: 'Search for parts by voice.' }],
    // The app needs the location only while it is open. For a permission that isn't set to false, the plugin
    // would add a default text.
    [
      'expo-location',
      {
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        // The app never asks for this. But the package contains the call, so Apple requires a reason.
        motionUsagePermission: 'Find out more exactly where you are.',
      },
    ],
    [
      'react-native-maps',
      {
        androidGoogleMapsApiKey: googleMapsKey,
        iosGoogleMapsApiKey: process.env.IOS_GOOGLE_MAPS_KEY ?? 'DEVELOPMENT',
      },
    ],
    '@sentry/react-native',
  ],
};

export default config;
