import { getPaymentMethodIcon } from './getPaymentMethodIcon';

test.each([
  ['ICICI Bank Transfer', 'bank-icici-slim'],
  ['Bank Transfer', 'bank-transfer-slim'],
  ['bank transfer (neft)', undefined],
  ['Razorpay or Paytm', 'paytm-slim'],
  ['Tarvel Wallet', 'bank-tarvel-wallet'],
  ['', undefined],
  [undefined, undefined],
])('%p has the logo %p', (name, icon) => {
  expect(getPaymentMethodIcon(name)).toBe(icon);
});
