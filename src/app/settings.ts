import { localBackendUrl } from '@/platform/localBackendUrl';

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
  SUPPORT_URL: process.env.EXPO_PUBLIC_SUPPORT_URL ?? `${localBackendUrl}/support`,
  MEDIA_URL: process.env.EXPO_PUBLIC_MEDIA_URL ?? `${localBackendUrl}/pictures`,

  WEBSITE_URL: process.env.EXPO_PUBLIC_WEBSITE_URL ?? localBackendUrl,
  /** The site's lasting address, for parts' pages in reports and for the shop's logo. */
  PRODUCT_SITE_URL: process.env.EXPO_PUBLIC_PRODUCT_SITE_URL ?? 'https://tarvel.example',
  OEM_CATALOGUE_URL: process.env.EXPO_PUBLIC_OEM_CATALOGUE_URL ?? 'https://oem.tarvel.example',
  MAIN_DOMAIN: process.env.EXPO_PUBLIC_MAIN_DOMAIN ?? 'tarvel.example',
  /** Hosts of short links that carry the real link in their query, joined by commas. */
  DYNAMIC_LINK_HOSTS:
    process.env.EXPO_PUBLIC_DYNAMIC_LINK_HOSTS ??
    'link.tarvel.example,app.tarvel.example,go.tarvel.example',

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

  /** Answers with the address that the device has on the internet. */
  IP_ECHO_URL: process.env.EXPO_PUBLIC_IP_ECHO_URL ?? `${localBackendUrl}/ip-echo`,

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
