import {
  hideRechargeModal,
  initialState,
  searchPointsReducer,
  selectRechargeModal,
  selectSignInModal,
  showRechargeModal,
  showSignInModal,
} from './searchPointsSlice';

test('the prompt to buy points forgets whom to tell once it is hidden', () => {
  const [onPurchase, onSuccess] = [jest.fn(), jest.fn()];
  const shown = searchPointsReducer(
    initialState,
    showRechargeModal({ description: 'Buy points', onPurchase, onSuccess }),
  );
  const prompt = selectRechargeModal({ searchPoints: shown });
  expect(prompt).toEqual({ visible: true, description: 'Buy points', onPurchase, onSuccess });

  const hidden = searchPointsReducer(shown, hideRechargeModal());
  selectRechargeModal({ searchPoints: hidden }).onPurchase();
  expect(onPurchase).not.toHaveBeenCalled();
  expect(hidden).toEqual(initialState);
});

test('a prompt needs neither a text nor callbacks, and doesn’t inherit them', () => {
  const onSuccess = jest.fn();
  const shown = [
    showSignInModal('Sign in first'),
    showSignInModal(),
    showRechargeModal({ description: 'Buy points', onSuccess }),
    showRechargeModal({}),
  ].reduce(searchPointsReducer, initialState);
  expect(selectSignInModal({ searchPoints: shown })).toEqual({ visible: true, description: '' });

  const prompt = selectRechargeModal({ searchPoints: shown });
  prompt.onSuccess();
  expect(prompt).toMatchObject({ visible: true, description: '' });
  expect(onSuccess).not.toHaveBeenCalled();
});

test('a prompt is a new record only when it changes', () => {
  const before = selectRechargeModal({ searchPoints: initialState });
  const signingIn = searchPointsReducer(initialState, showSignInModal('Sign in first'));
  expect(selectRechargeModal({ searchPoints: signingIn })).toBe(before);
});
