import { localBackendUrl } from '@/platform/localBackendUrl';

const toHosts = (text: string) => text.split(',').filter(Boolean);

/**
 * Every value that differs between builds. A release sets the `EXPO_PUBLIC_…` variables;
 * without them the app talks to the local backend.
 *
 * The bundler replaces each `process.env.EXPO_PUBLIC_…` by its value, so each is written out.
 */
export const settings = {
  ENV: process.env.EXPO_PUBLIC_ENV ?? 'development',

  API_URL: process.env.EXPO_PUBLIC_API_URL ?? `${localBackendUrl}/marketplace`,
  LOOKWELL_URL: process.env.EXPO_PUBLIC_LOOKWELL_URL ?? `${localBackendUrl}/lookwell`,
  DOCUMENTS_URL: process.env.EXPO_PUBLIC_DOCUMENTS_URL ?? `${localBackendUrl}/documents`,
  METRIC_URL: process.env.EXPO_PUBLIC_METRIC_URL ?? `${localBackendUrl}/metrics`,
  ESB_URL: process.env.EXPO_PUBLIC_ESB_URL ?? `${localBackendUrl}/esb`,
  ESB_TOKEN: process.env.EXPO_PUBLIC_ESB_TOKEN ?? 'DEVELOPMENT',
  SUPPORT_URL: process.env.EXPO_PUBLIC_SUPPORT_URL ?? 'https://help.tarvel.example',
  MEDIA_URL: process.env.EXPO_PUBLIC_MEDIA_URL ?? `${localBackendUrl}/pictures`,

  WEBSITE_URL: process.env.EXPO_PUBLIC_WEBSITE_URL ?? localBackendUrl,
  /** The website's public address, for parts' URLs in analytics and for the shop's logo. */
  PRODUCT_SITE_URL: process.env.EXPO_PUBLIC_PRODUCT_SITE_URL ?? 'https://tarvel.example',
  /** Hosts of the website's test installations, joined by commas: the help desk may link to them. */
  PRODUCT_SITE_TEST_HOSTS: toHosts(
    process.env.EXPO_PUBLIC_PRODUCT_SITE_TEST_HOSTS ?? 'test.tarvel.example,stage.tarvel.example',
  ),
  OEM_CATALOGUE_URL: process.env.EXPO_PUBLIC_OEM_CATALOGUE_URL ?? 'https://oem.tarvel.example',
  MAIN_DOMAIN: process.env.EXPO_PUBLIC_MAIN_DOMAIN ?? 'tarvel.example',
  /** Hosts of short links, joined by commas. Their query parameter `link` is the real link. */
  DYNAMIC_LINK_HOSTS: toHosts(
    process.env.EXPO_PUBLIC_DYNAMIC_LINK_HOSTS ??
      'link.tarvel.example,app.tarvel.example,go.tarvel.example',
  ),

  /** The shop's pages on social networks, as web pages and as deep links into the networks' apps. */
  FACEBOOK_PAGE_URL:
    process.env.EXPO_PUBLIC_FACEBOOK_PAGE_URL ?? 'https://www.facebook.com/tarvel.example',
  FACEBOOK_PAGE_DEEP_LINK:
    process.env.EXPO_PUBLIC_FACEBOOK_PAGE_DEEP_LINK ??
    'fb://facewebmodal/f?href=https://www.facebook.com/tarvel.example',
  INSTAGRAM_PAGE_URL:
    process.env.EXPO_PUBLIC_INSTAGRAM_PAGE_URL ?? 'https://www.instagram.com/tarvel.example',
  INSTAGRAM_PAGE_DEEP_LINK:
    process.env.EXPO_PUBLIC_INSTAGRAM_PAGE_DEEP_LINK ?? 'instagram://user?username=tarvel.example',
  LINKEDIN_PAGE_URL:
    process.env.EXPO_PUBLIC_LINKEDIN_PAGE_URL ?? 'https://www.linkedin.com/company/tarvel-example',

  /** Another shop's search, for parts that nobody sells here, and our affiliate ids there. */
  OUTSIDE_SEARCH_URL:
    process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_URL ?? 'https://www.amazon.in/gp/search',
  OUTSIDE_SEARCH_CAMP: process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_CAMP ?? '1',
  OUTSIDE_SEARCH_CREATIVE: process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_CREATIVE ?? '1',
  OUTSIDE_SEARCH_TAG: process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_TAG ?? 'development',

  /** For the contacts page. "|" separates the lines of the address. */
  COMPANY_NAME: process.env.EXPO_PUBLIC_COMPANY_NAME ?? 'Tarvel Online Private Limited',
  OFFICE_ADDRESS:
    process.env.EXPO_PUBLIC_OFFICE_ADDRESS ??
    '14 Marine Drive, Harbour House|Ernakulam, Shanmugham Road|Kochi, Kerala 682031',
  SUPPORT_PHONE: process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? '+911140000000',
  /** The same number, formatted for display. */
  SUPPORT_PHONE_TEXT: process.env.EXPO_PUBLIC_SUPPORT_PHONE_TEXT ?? '+91 11 4000 0000',
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@tarvel.example',
  /** Opens a chat. The phone number is appended. */
  CHAT_URL: process.env.EXPO_PUBLIC_CHAT_URL ?? 'https://wa.me',
  /** The page that tracks shipments. */
  TRACKING_URL: process.env.EXPO_PUBLIC_TRACKING_URL ?? 'https://track.tarvel.example',
  /** Opens places on a web map, for phones without a map app. */
  MAP_URL: process.env.EXPO_PUBLIC_MAP_URL ?? 'https://www.google.com',

  /** With "?format=json", it responds with the device's public IP address as `ip`. For the debug page. */
  IP_ECHO_URL: process.env.EXPO_PUBLIC_IP_ECHO_URL ?? `${localBackendUrl}/ip-echo`,

  /**
   * Google's web services for addresses, https://maps.googleapis.com and
   * https://places.googleapis.com, and what identifies the app to them.
   */
  GOOGLE_MAPS_URL: process.env.EXPO_PUBLIC_GOOGLE_MAPS_URL ?? `${localBackendUrl}/google-maps`,
  GOOGLE_PLACES_URL:
    process.env.EXPO_PUBLIC_GOOGLE_PLACES_URL ?? `${localBackendUrl}/google-places`,
  ANDROID_API_KEY: process.env.EXPO_PUBLIC_ANDROID_API_KEY ?? 'DEVELOPMENT',
  ANDROID_APP_ID: process.env.EXPO_PUBLIC_ANDROID_APP_ID ?? 'com.tarvel.shop',
  /** The app's number in the App Store. */
  IOS_APP_ID: process.env.EXPO_PUBLIC_IOS_APP_ID ?? '1000000000',

  /** Firebase Storage buckets for uploads: photos of returns, unpacking videos, ticket attachments. */
  RETURN_PHOTOS_BUCKET:
    process.env.EXPO_PUBLIC_RETURN_PHOTOS_BUCKET ?? 'tarvel-development-returns',
  UNPACK_VIDEOS_BUCKET:
    process.env.EXPO_PUBLIC_UNPACK_VIDEOS_BUCKET ?? 'tarvel-development-unpacking',
  TICKETS_BUCKET: process.env.EXPO_PUBLIC_TICKETS_BUCKET ?? 'tarvel-development-tickets',

  /** The payee's name on the payment sheets. */
  MERCHANT_NAME: process.env.EXPO_PUBLIC_MERCHANT_NAME ?? 'Tarvel',

  /**
   * The last five characters of the text that a phone signs at a sign-in by fingerprint. Agreed with the
   * backend.
   */
  DEVICE_KEY_SUFFIX: process.env.EXPO_PUBLIC_DEVICE_KEY_SUFFIX ?? 'LOCAL',

  FACEBOOK_APP_ID: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '100000000000000',
  WEB_CLIENT_ID: process.env.EXPO_PUBLIC_WEB_CLIENT_ID ?? 'tarvel-development',
  IOS_CLIENT_ID: process.env.EXPO_PUBLIC_IOS_CLIENT_ID ?? 'tarvel-development',
  ANDROID_GTM_ID: process.env.EXPO_PUBLIC_ANDROID_GTM_ID ?? '',
  SENTRY_DSN: process.env.EXPO_PUBLIC_SENTRY_DSN ?? '',
  SENTRY_ENVIRONMENT: process.env.EXPO_PUBLIC_SENTRY_ENVIRONMENT ?? '',
  SENTRY_TRACES_SAMPLE_RATE: process.env.EXPO_PUBLIC_SENTRY_TRACES_SAMPLE_RATE ?? '',

  NUMBER_PLATE_DETECTOR_URL:
    process.env.EXPO_PUBLIC_NUMBER_PLATE_DETECTOR_URL ?? `${localBackendUrl}/recognition`,
  CATEGORY_DETECTOR_URL:
    process.env.EXPO_PUBLIC_CATEGORY_DETECTOR_URL ?? `${localBackendUrl}/recognition`,
  CATEGORY_DETECTOR_DEBUG: process.env.EXPO_PUBLIC_CATEGORY_DETECTOR_DEBUG ?? '',
  NUMBER_PLATE_DETECTOR_DEBUG: process.env.EXPO_PUBLIC_NUMBER_PLATE_DETECTOR_DEBUG ?? '',
} as const;
