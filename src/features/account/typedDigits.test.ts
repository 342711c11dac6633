/*
 * Checks that phone numbers and other digit fields end up the same whether text is pasted at once
 * or typed key by key, where each result is the next key's previous value.
 */
import { sanitizeDigits, sanitizePhone } from './typedDigits';

/** Types the text key by key, behind the text `start`. */
const type = (text: string, start = '') =>
  [...text].reduce((field, key) => sanitizePhone(field + key, field), start);

test.each([
  '9847012345',
  '09847012345',
  '98470 12345',
  '+919847012345',
  '+91 (0) 98470-12345',
  '00919847012345',
  '919847012345',
])('%s, typed or pasted, becomes 9847012345', (text) => {
  expect(sanitizePhone(text, '')).toBe('9847012345');
  // Typing passes through unfinished states: "91984701234" has eleven digits and must stay whole,
  // so that the twelfth can complete the code and number.
  expect(type(text)).toBe('9847012345');
});

// Ten digits are no longer than a number without a code, so the leading 91 belongs to it.
test('a number that begins like the country’s code is left alone', () => {
  expect(type('9198470123')).toBe('9198470123');
});

test.each(['+14155550123', '91984701234'])('%s isn’t cut to a valid number', (text) => {
  expect(type(text)).toBe(text);
});

test('a complete number takes no further digit, wherever it is typed', () => {
  expect(type('6', '9847012345')).toBe('9847012345');
  expect(sanitizePhone('98470612345', '9847012345')).toBe('9847012345');
  expect(sanitizeDigits('6826011', '682011', 6)).toBe('682011');
});

test('a Ukrainian number loses its country code and its leading zero', () => {
  expect(sanitizePhone('+380 50 123 45 67', '', 'UA')).toBe('501234567');
  expect(sanitizePhone('0501234567', '', 'UA')).toBe('501234567');
});
