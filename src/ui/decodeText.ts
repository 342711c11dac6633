/** Decodes a part of a URL. Text that isn't encoded correctly is returned unchanged. */
export function decodeText(encoded: string): string {
  try {
    return decodeURIComponent(encoded);
  } catch {
    return encoded;
  }
}
