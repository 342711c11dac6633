import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { PaymentProvider } from '@/api/records/payments';
import { WALLET_TIMEOUT_MS } from '@/config/waits';
import { recorder } from '@/platform/recorder.web';
import { receiveCartProducts } from '@/store/cartActions';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { sampleOrder } from '../../../../test/samples';
import { signIn } from '../../../../test/signIn';
import { CheckoutPaymentView } from './CheckoutPaymentView';

afterEach(() => jest.useRealTimers());

const PROVIDERS = ['razorpay', 'paytm'].map((id): PaymentProvider => ({ id, code: id }));

function showPayment(payments: PaymentProvider[], store = createStore()) {
  const cart = { offers: [], minimumOrderAmount: 0, turnover: 0, disabledOffersIds: [], payments };
  store.dispatch(receiveCartProducts(cart));
  const onComplete = jest.fn();
  const order = sampleOrder([]);
  const View = () => (
    <CheckoutPaymentView order={order} isPlacing={false} onComplete={onComplete} />
  );
  renderScreen(View, { store });
  return onComplete;
}

test('with a single provider, the order is placed at once', () => {
  const onComplete = showPayment(PROVIDERS.slice(0, 1));
  expect(onComplete.mock.calls).toEqual([['razorpay']]);
});

test('the first of several providers is chosen until the customer chooses another', () => {
  recorder.clear();
  const onComplete = showPayment(PROVIDERS);
  expect(onComplete).not.toHaveBeenCalled();
  expect(screen.getByRole('radio', { name: 'Razorpay' })).toBeChecked();

  fireEvent.press(screen.getByRole('radio', { name: 'Paytm' }));
  fireEvent.press(screen.getByText('PLACE ORDER ₹7.60'));
  expect(onComplete.mock.calls).toEqual([['paytm']]);
  const events = recorder.calls('tagManager', 'push').map(([event]) => event);
  expect(events).toMatchObject([{ eventContext: 'razorpay' }, { eventContext: 'paytm' }]);
});

test.each([
  ['once the wallet balance is loaded', 1, () => backend.behave()],
  ['without the balance after a time-out', 0, () => jest.advanceTimersByTime(WALLET_TIMEOUT_MS)],
])('an order can be placed %s', async (_case, balances, endRequest) => {
  const store = createStore();
  await signIn(store, EMAILS.business);
  await backend.misbehave({ path: '/crm/wallet/balance', isHeld: true });
  if (balances === 0) jest.useFakeTimers();
  showPayment([...PROVIDERS, { id: 'tarvel_wallet', code: 'tarvel_wallet' }], store);
  const placeOrder = screen.getByRole('button', { name: /^PLACE ORDER/ });
  expect(placeOrder).toBeDisabled();
  await act(async () => void (await endRequest()));
  await waitFor(() => expect(placeOrder).toBeEnabled());
  expect(screen.getAllByRole('radio')).toHaveLength(3);
  expect(screen.queryAllByText(/^tarvel Wallet balance/)).toHaveLength(balances);
});
