import type { IdTokenResult } from '@/platform/AuthService';

/**
 * When a token that has just been issued expires, as the state keeps it: ISO 8601 in UTC, to the
 * second. It counts by the phone's own clock, which may be hours off the server's.
 */
export function toExpiryText({ claims }: Pick<IdTokenResult, 'claims'>): string {
  const lifetimeSeconds = Number(claims.exp) - Number(claims.iat);
  return new Date(Date.now() + lifetimeSeconds * 1000).toISOString().replace(/\.\d+Z$/, 'Z');
}
