import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { PaymentProvider } from '@/api/records/payments';
import { recorder } from '@/platform/recorder.web';
import { receiveCartProducts } from '@/store/cartActions';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { sampleOrder } from '../../../../test/samples';
import { showScreen } from '../../../../test/showScreen';
import { signIn } from '../../../../test/signIn';
import { CheckoutPaymentView } from './CheckoutPaymentView';

const PROVIDERS = ['razorpay', 'paytm'].map((id): PaymentProvider => ({ id, code: id }));

function showPayment(payments: PaymentProvider[], store = createStore()) {
  const cart = { offers: [], minimumOrderAmount: 0, turnover: 0, disabledOffersIds: [], payments };
  store.dispatch(receiveCartProducts(cart));
  const onComplete = jest.fn();
  const order = sampleOrder([]);
  const View = () => (
    <CheckoutPaymentView order={order} isPlacing={false} onComplete={onComplete} />
  );
  showScreen(View, { store });
  return onComplete;
}

test('the only way to pay needs no choice', () => {
  const onComplete = showPayment(PROVIDERS.slice(0, 1));
  expect(onComplete.mock.calls).toEqual([['razorpay']]);
});

test('among several ways the first is chosen until she takes another', () => {
  recorder.clear();
  const onComplete = showPayment(PROVIDERS);
  expect(onComplete).not.toHaveBeenCalled();
  expect(screen.getByRole('radio', { name: 'Razorpay' })).toBeChecked();

  fireEvent.press(screen.getByRole('radio', { name: 'Paytm' }));
  fireEvent.press(screen.getByText('PLACE ORDER ₹7.60'));
  expect(onComplete.mock.calls).toEqual([['paytm']]);
  const told = recorder.calls('tagManager', 'push').map(([event]) => event);
  expect(told).toMatchObject([{ eventContext: 'razorpay' }, { eventContext: 'paytm' }]);
});

test('nothing is ordered before she sees the ways to pay', async () => {
  const store = createStore();
  await signIn(store);
  await backend.misbehave({ path: '/crm/wallet/balance', isHeld: true });
  showPayment([...PROVIDERS, { id: 'tarvel_wallet', code: 'tarvel_wallet' }], store);
  const placeOrder = screen.getByRole('button', { name: /^PLACE ORDER/ });
  expect(placeOrder).toBeDisabled();
  await backend.behave();
  await waitFor(() => expect(placeOrder).toBeEnabled());
  expect(screen.getAllByRole('radio')).toHaveLength(3);
});
