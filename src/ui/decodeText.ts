/** What a piece of an address says. One that isn't well encoded is taken as it comes. */
export function decodeText(encoded: string): string {
  try {
    return decodeURIComponent(encoded);
  } catch {
    return encoded;
  }
}
