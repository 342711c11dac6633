import { localBackendUrl } from '@/platform/localBackendUrl';

/**
 * Every value that differs between builds. A release sets the `EXPO_PUBLIC_…` variables;
 * without them the app talks to the local backend.
 *
 * The bundler replaces each `process.env.EXPO_PUBLIC_…` by its value, so each is written out.
 */
export const settings = {
  API_URL: process.env.EXPO_PUBLIC_API_URL ?? `${localBackendUrl}/marketplace`,
  WEBSITE_URL: process.env.EXPO_PUBLIC_WEBSITE_URL ?? `${localBackendUrl}/site`,
  MAIN_DOMAIN: process.env.EXPO_PUBLIC_MAIN_DOMAIN ?? 'tarvel.example',
  MEDIA_URL: process.env.EXPO_PUBLIC_MEDIA_URL ?? `${localBackendUrl}/pictures`,
  LOOKWELL_URL: process.env.EXPO_PUBLIC_LOOKWELL_URL ?? `${localBackendUrl}/lookwell`,
  DOCUMENTS_URL: process.env.EXPO_PUBLIC_DOCUMENTS_URL ?? `${localBackendUrl}/documents`,
  METRIC_URL: process.env.EXPO_PUBLIC_METRIC_URL ?? `${localBackendUrl}/metrics`,
  ESB_URL: process.env.EXPO_PUBLIC_ESB_URL ?? `${localBackendUrl}/esb`,
  SUPPORT_URL: process.env.EXPO_PUBLIC_SUPPORT_URL ?? `${localBackendUrl}/support`,
  ENV: process.env.EXPO_PUBLIC_ENV ?? 'development',
} as const;
