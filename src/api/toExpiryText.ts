/** A token's expiry as the state keeps it: ISO 8601 in UTC, to the second. */
export function toExpiryText(expirationTime: string): string {
  return new Date(expirationTime).toISOString().replace(/\.\d+Z$/, 'Z');
}
