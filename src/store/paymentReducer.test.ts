import * as actions from './paymentActions';
import { initialState, paymentReducer } from './paymentReducer';

type PaymentAction = Parameters<typeof paymentReducer>[1];

const paymentAfter = (...sent: PaymentAction[]) => sent.reduce(paymentReducer, initialState);

const error = { detail: 'The bank refused', status: 409 };
const providers = [{ id: 'razorpay', code: 'razorpay' }];
const started = { paymentData: { provider: 'razorpay' } };
const paid = { status: 'success', message: 'Thank you' } as const;

test('each stage of a payment keeps the data of the earlier ones', () => {
  const payment = paymentAfter(
    actions.getPaymentProvidersAttempt(9),
    actions.getPaymentProvidersSuccess(providers),
    actions.payOrderByIdAttempt(),
    actions.payOrderByIdSuccess(started),
    actions.processPaymentAttempt(),
    actions.processPaymentSuccess(paid),
  );
  expect(payment).toEqual({
    ...initialState,
    orderId: 9,
    availablePaymentProviders: providers,
    paymentProviderInfo: started,
    paymentResult: paid,
  });
  expect(paymentReducer(payment, actions.resetPaymentState())).toEqual({
    ...payment,
    paymentResult: null,
  });
  expect(paymentReducer(payment, actions.resetPaymentProviders())).toEqual({
    ...payment,
    orderId: null,
    availablePaymentProviders: [],
  });
});

test('a new payment clears the data of the previous one', () => {
  const before = [actions.payOrderByIdSuccess(started), actions.processPaymentSuccess(paid)];
  expect(paymentAfter(...before, actions.payOrderByIdAttempt())).toEqual({
    ...initialState,
    paymentProviderInfoFetching: true,
  });
  expect(
    paymentAfter(...before, actions.payOrderByIdAttempt(), actions.payOrderByIdError(error)),
  ).toEqual({ ...initialState, paymentProviderInfoError: error });
});

test('a failed load of the payment providers clears the order id', () => {
  const failed = paymentAfter(
    actions.getPaymentProvidersSuccess(providers),
    actions.getPaymentProvidersAttempt(9),
    actions.getPaymentProvidersError(),
  );
  expect(failed).toEqual({ ...initialState, availablePaymentProvidersError: true });
});

test('a payment error that arrives after a reset is still stored', () => {
  const reset = [actions.processPaymentAttempt(), actions.resetPaymentState()];
  expect(paymentAfter(...reset)).toEqual(initialState);
  expect(paymentAfter(...reset, actions.processPaymentError(error)).paymentResultError).toBe(error);
});
