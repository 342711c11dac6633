import type { IdTokenResult } from '@/platform/AuthService';

/**
 * The expiry of a new token as an ISO 8601 string in UTC, to the second. It is by the phone's own
 * clock, which may be hours off the server's.
 */
export function toExpiryText({ claims }: Pick<IdTokenResult, 'claims'>): string {
  const lifetimeSeconds = Number(claims.exp) - Number(claims.iat);
  return new Date(Date.now() + lifetimeSeconds * 1000).toISOString().replace(/\.\d+Z$/, 'Z');
}
