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
  /** The site's lasting address, for parts' pages in reports and for the shop's logo. */
  PRODUCT_SITE_URL: process.env.EXPO_PUBLIC_PRODUCT_SITE_URL ?? 'https://tarvel.example',
  /** Hosts of the site's test installations, joined by commas. The help desk may lead there. */
  PRODUCT_SITE_TEST_HOSTS: toHosts(
    process.env.EXPO_PUBLIC_PRODUCT_SITE_TEST_HOSTS ?? 'test.tarvel.example,stage.tarvel.example',
  ),
  OEM_CATALOGUE_URL: process.env.EXPO_PUBLIC_OEM_CATALOGUE_URL ?? 'https://oem.tarvel.example',
  MAIN_DOMAIN: process.env.EXPO_PUBLIC_MAIN_DOMAIN ?? 'tarvel.example',
  /** Hosts of short links that carry the real link in their query, joined by commas. */
  DYNAMIC_LINK_HOSTS: toHosts(
    process.env.EXPO_PUBLIC_DYNAMIC_LINK_HOSTS ??
      'link.tarvel.example,app.tarvel.example,go.tarvel.example',
  ),

  /** The marketplace's pages on the social networks, and the same pages in the networks' apps. */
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

  /** Another shop's search, for parts that nobody sells here, and what our links there earn. */
  OUTSIDE_SEARCH_URL:
    process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_URL ?? 'https://www.amazon.in/gp/search',
  OUTSIDE_SEARCH_CAMP: process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_CAMP ?? '1',
  OUTSIDE_SEARCH_CREATIVE: process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_CREATIVE ?? '1',
  OUTSIDE_SEARCH_TAG: process.env.EXPO_PUBLIC_OUTSIDE_SEARCH_TAG ?? 'development',

  /** Whom and where the contacts page names. The address's lines are parted by "|". */
  COMPANY_NAME: process.env.EXPO_PUBLIC_COMPANY_NAME ?? 'Tarvel Online Private Limited',
  OFFICE_ADDRESS:
    process.env.EXPO_PUBLIC_OFFICE_ADDRESS ??
    '14 Marine Drive, Harbour House|Ernakulam, Shanmugham Road|Kochi, Kerala 682031',
  SUPPORT_PHONE: process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? '+911140000000',
  /** The same number as people read it. */
  SUPPORT_PHONE_TEXT: process.env.EXPO_PUBLIC_SUPPORT_PHONE_TEXT ?? '+91 11 4000 0000',
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@tarvel.example',
  /** Opens a chat with the number that follows it. */
  CHAT_URL: process.env.EXPO_PUBLIC_CHAT_URL ?? 'https://wa.me',
  /** Shows where a courier's parcel is. */
  TRACKING_URL: process.env.EXPO_PUBLIC_TRACKING_URL ?? 'https://track.tarvel.example',
  /** Shows places where the phone has no map of its own. */
  MAP_URL: process.env.EXPO_PUBLIC_MAP_URL ?? 'https://www.google.com',

  /** Answers with the address that the device has on the internet, as https://api.ipify.org does. */
  IP_ECHO_URL: process.env.EXPO_PUBLIC_IP_ECHO_URL ?? `${localBackendUrl}/ip-echo`,

  /**
   * Google's web services for addresses, https://maps.googleapis.com and
   * https://places.googleapis.com, and what they know this app by.
   */
  GOOGLE_MAPS_URL: process.env.EXPO_PUBLIC_GOOGLE_MAPS_URL ?? `${localBackendUrl}/google-maps`,
  GOOGLE_PLACES_URL:
    process.env.EXPO_PUBLIC_GOOGLE_PLACES_URL ?? `${localBackendUrl}/google-places`,
  ANDROID_API_KEY: process.env.EXPO_PUBLIC_ANDROID_API_KEY ?? 'DEVELOPMENT',
  ANDROID_APP_ID: process.env.EXPO_PUBLIC_ANDROID_APP_ID ?? 'com.tarvel.shop',
  /** The app's number in Apple's store. */
  IOS_APP_ID: process.env.EXPO_PUBLIC_IOS_APP_ID ?? '1000000000',

  /** Where customers' files go: photos of returns, unpacking videos, attachments of tickets. */
  RETURN_PHOTOS_BUCKET:
    process.env.EXPO_PUBLIC_RETURN_PHOTOS_BUCKET ?? 'tarvel-development-returns',
  UNPACK_VIDEOS_BUCKET:
    process.env.EXPO_PUBLIC_UNPACK_VIDEOS_BUCKET ?? 'tarvel-development-unpacking',
  TICKETS_BUCKET: process.env.EXPO_PUBLIC_TICKETS_BUCKET ?? 'tarvel-development-tickets',

  /** Who is paid, as the payment sheets say. */
  MERCHANT_NAME: process.env.EXPO_PUBLIC_MERCHANT_NAME ?? 'Tarvel',

  /** Ends each time that a phone signs to sign its owner in. Five characters, which the backend cuts off. */
  DEVICE_KEY_SUFFIX: process.env.EXPO_PUBLIC_DEVICE_KEY_SUFFIX ?? 'LOCAL',

  FACEBOOK_APP_ID: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '100000000000000',
  WEB_CLIENT_ID: process.env.EXPO_PUBLIC_WEB_CLIENT_ID ?? 'tarvel-development',
  IOS_CLIENT_ID: process.env.EXPO_PUBLIC_IOS_CLIENT_ID ?? 'tarvel-development',
  ANDROID_GTM_ID: process.env.EXPO_PUBLIC_ANDROID_GTM_ID ?? 'GTM-DEVELOPMENT',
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
