const COUNTRIES = { IN: { code: '91', length: 10 }, UA: { code: '380', length: 9 } };

/**
 * What a field for a number of so many digits keeps of a typed or pasted text. The input itself may
 * not limit its text: of "682 011" it would take away the last digit.
 */
export function sanitizeDigits(text: string, before: string, length: number): string {
  const digits = text.replace(/\D/g, '').replace(/^0+/, '');
  // A slip of the finger must not push the last digit out.
  if (before.length === length && digits.length === length + 1) return before;
  return digits.slice(0, length);
}

/** The same for a phone number, of which a field keeps the ten digits that "+91" stands before. */
export function sanitizePhone(
  text: string,
  before: string,
  country: keyof typeof COUNTRIES = 'IN',
): string {
  const { code, length } = COUNTRIES[country];
  const number = text.replace(/[^+\d]/g, '');
  if (number.startsWith(`+${code}`))
    return sanitizeDigits(number.slice(code.length + 1), '', length);
  // Half a code, or another country's: the form refuses it, where a cut number would pass.
  if (number.startsWith('+')) return number;

  const digits = number.replace(/^0+/, '');
  const mayHaveCode = digits.startsWith(code) && digits.length > length;
  if (!mayHaveCode) return sanitizeDigits(digits, before, length);
  return digits.length === code.length + length ? digits.slice(code.length) : digits;
}
