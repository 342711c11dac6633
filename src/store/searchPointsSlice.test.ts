/*
 * Runs the real reducer and selectors, without a store, to check that neither prompt leaks text or
 * callbacks into the next one, and that the selector's result keeps its identity.
 */
import {
  hideRechargeModal,
  initialState,
  searchPointsReducer,
  selectRechargeModal,
  selectSignInModal,
  showRechargeModal,
  showSignInModal,
} from './searchPointsSlice';

test('hiding the prompt to buy points clears its callbacks', () => {
  const [onPurchase, onSuccess] = [jest.fn(), jest.fn()];
  const shown = searchPointsReducer(
    initialState,
    showRechargeModal({ description: 'Buy points', onPurchase, onSuccess }),
  );
  const prompt = selectRechargeModal({ searchPoints: shown });
  expect(prompt).toEqual({ visible: true, description: 'Buy points', onPurchase, onSuccess });

  const hidden = searchPointsReducer(shown, hideRechargeModal());
  // Pressed through the selector, as a component would do it: a callback left behind by hiding
  // would be recorded by the mock.
  selectRechargeModal({ searchPoints: hidden }).onPurchase();
  expect(onPurchase).not.toHaveBeenCalled();
  expect(hidden).toEqual(initialState);
});

test('a prompt without text and callbacks doesn’t take over those of the previous one', () => {
  const onSuccess = jest.fn();
  // The actions run in order, and the second and fourth carry no options, so each must wipe what
  // the one before it set.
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

test('the selector returns the same object until the prompt changes', () => {
  const before = selectRechargeModal({ searchPoints: initialState });
  // Changes the same slice but none of the recharge fields, so a selector that depended on the
  // whole slice would fail here.
  const signingIn = searchPointsReducer(initialState, showSignInModal('Sign in first'));
  expect(selectRechargeModal({ searchPoints: signingIn })).toBe(before);
});
