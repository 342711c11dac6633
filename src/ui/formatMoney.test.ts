import { formatMoney, getPrice } from './formatMoney';

test.each([
  [12345678, undefined, '₹1,23,457'],
  [12345678, { paise: true }, '₹1,23,456.78'],
  [99999, undefined, '₹1,000'],
  [150, undefined, '₹2'],
  [149, undefined, '₹1'],
  [5, { paise: true }, '₹0.05'],
  [10000000, undefined, '₹1,00,000'],
  [1000000000, undefined, '₹1,00,00,000'],
  [1500, { skipCoins: true }, '₹1,500'],
  [0, undefined, undefined],
  [undefined, undefined, undefined],
  [null, { default: '0' }, '₹0'],
  ['', { default: '0', paise: true }, '₹0.00'],
  ['0', undefined, '₹0'],
  ['12345', { paise: true }, '₹123.45'],
  [-123400, undefined, '₹-1,234'],
  [-12300, undefined, '₹-123'],
  [-150, undefined, '₹-2'],
  [-12345, { paise: true }, '₹123.45'],
])('%p with %p shows %p', (amount, options, text) => {
  expect(formatMoney(amount, options)).toBe(text);
});

test('gives rupees as a plain number', () => {
  expect(getPrice(12345)).toBe(123.45);
  expect(getPrice('12345')).toBe(123.45);
});
