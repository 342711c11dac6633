import { settings } from '@/config/settings';
import { auth } from '@/platform/auth';
import type { UserState } from '@/store/userReducer';

const TRUSTED_ORIGINS = [
  settings.API_URL,
  settings.LOOKWELL_URL,
  settings.DOCUMENTS_URL,
  settings.METRIC_URL,
  settings.NUMBER_PLATE_DETECTOR_URL,
  settings.CATEGORY_DETECTOR_URL,
].map((url) => new URL(url).origin);

/** A response may contain the URL of the next request. Only our own hosts may get the token. */
function isTrusted(url: string): boolean {
  try {
    return TRUSTED_ORIGINS.includes(new URL(url, settings.API_URL).origin);
  } catch {
    return false;
  }
}

/** The signed-in customer's token, or nothing. A path without a host counts as one of our own. */
export function authorizationHeader(user: UserState, url: string): { Authorization?: string } {
  if (!auth.currentUser || !user.access_token || !isTrusted(url)) return {};
  return { Authorization: `Bearer ${user.access_token}` };
}
