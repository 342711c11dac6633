/**
 * Cleans the text of a field for a code of `length` letters and digits. Don't give the input a `maxLength`:
 * it would cut the end off a pasted "MH 12 AB 1234". A complete code takes no further typed characters,
 * wherever the cursor is. Pasted text is never cut, as a part of it might be another valid code.
 */
export function sanitizeCode(text: string, before: string, length: number): string {
  const code = text.toUpperCase().replace(/\s/g, '');
  const isTyped = code.length === before.length + 1;
  return isTyped && code.length > length ? before : code;
}
