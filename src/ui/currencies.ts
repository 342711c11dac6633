export const CURRENCIES = [
  { name: 'INR', value: 'INR', unicode: 'U+20B9' },
  { name: 'USD', value: 'USD', unicode: 'U+0024' },
];

export function getCurrency(code = 'INR') {
  return CURRENCIES.find(({ value }) => value === code);
}
