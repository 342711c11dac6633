/**
 * What a field for a code of so many letters and digits keeps of a typed or pasted text. The input itself
 * may not limit its text: of "MH 12 AB 1234" it would take away the end. Typing stops at a whole code,
 * wherever the cursor stands. What is pasted is never cut: a part of it might pass for another code.
 */
export function sanitizeCode(text: string, before: string, length: number): string {
  const code = text.toUpperCase().replace(/\s/g, '');
  const isTyped = code.length === before.length + 1;
  return isTyped && code.length > length ? before : code;
}
