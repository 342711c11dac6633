const COUNTRIES = { IN: { code: '91', length: 10 }, UA: { code: '380', length: 9 } };

/**
 * Reduces typed or pasted text to at most `length` digits. `before` is the field's previous value. Don't set
 * the input's `maxLength`: it would cut the last digit off a pasted "682 011".
 */
export function sanitizeDigits(text: string, before: string, length: number): string {
  const digits = text.replace(/\D/g, '').replace(/^0+/, '');
  // Ignore an extra digit in a full field: typed in the middle, it would push out the last one.
  if (before.length === length && digits.length === length + 1) return before;
  return digits.slice(0, length);
}

/** Like `sanitizeDigits`, but drops a country code, too: "+91 98470 12345" becomes "9847012345". */
export function sanitizePhone(
  text: string,
  before: string,
  country: keyof typeof COUNTRIES = 'IN',
): string {
  const { code, length } = COUNTRIES[country];
  const number = text.replace(/[^+\d]/g, '');
  if (number.startsWith(`+${code}`))
    return sanitizeDigits(number.slice(code.length + 1), '', length);
  // An incomplete or foreign country code. Keep it, so that the form rejects the number: cut to ten digits,
  // it could pass as valid.
  if (number.startsWith('+')) return number;

  const digits = number.replace(/^0+/, '');
  const mayHaveCode = digits.startsWith(code) && digits.length > length;
  if (!mayHaveCode) return sanitizeDigits(digits, before, length);
  return digits.length === code.length + length ? digits.slice(code.length) : digits;
}
