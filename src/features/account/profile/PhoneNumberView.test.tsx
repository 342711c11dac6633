/*
 * Runs the phone form against the test backend, with a saved number that differs from the one
 * linked to the account or isn't linked at all. The tests cover saving a number that is already
 * verified, a refused code and a second SMS.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { AuthError } from '@/platform/AuthError';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { PhoneNumberView } from './PhoneNumberView';

const SAVED = '9000000111';
const VERIFIED = '9000000112';

/**
 * Shared by the tests, so each one signs in a new customer and is signed out afterwards.
 */
const store = createStore();

/**
 * Links the number through `auth` directly, not through the form, so the profile keeps its old
 * number. The code is read from the latest SMS.
 */
async function verifyNumber(number: string) {
  const { verificationId } = await auth.verifyPhoneNumber(number);
  const code = (await backend.messages(number)).at(-1)?.code ?? '';
  await auth.linkWithCredential(auth.phoneCredential(verificationId, code));
}

afterEach(async () => {
  // Requests that still run have to finish before the sign-out, while their customer is signed in.
  await act(() => waitForRequests(store));
  await auth.signOut();
});

test('a number that was verified, but not saved, can be saved without another code', async () => {
  await signInNewCustomer(store);
  await verifyNumber(`+91${VERIFIED}`);
  renderScreen(() => <PhoneNumberView initialValue={SAVED} scrollToForm={() => undefined} />, {
    store,
  });
  expect(screen.getByText('Unverified phone number')).toBeVisible();
  expect(screen.queryByLabelText('Verified')).toBeNull();

  const field = screen.getByPlaceholderText('Phone');
  await userEvent.clear(field);
  // Longer than the ten digits of the number, so this also shows that a pasted prefix doesn't cost
  // the last digits.
  await userEvent.paste(field, `+91 ${VERIFIED}`);
  expect(screen.getByLabelText('Verified')).toBeVisible();
  await userEvent.press(screen.getByRole('button', { name: 'VERIFY' }));
  // The profile gets the number without "+91".
  await waitFor(() => expect(store.getState().user.profile?.phone).toBe(VERIFIED));
  // The one SMS is from `verifyNumber`, so the form has sent none.
  expect(await backend.messages(`+91${VERIFIED}`)).toHaveLength(1);
});

test('a code that is refused for an unknown reason shows an error', async () => {
  await signInNewCustomer(store);
  renderScreen(() => <PhoneNumberView initialValue={SAVED} scrollToForm={() => undefined} />, {
    store,
  });
  await userEvent.press(screen.getByRole('button', { name: 'VERIFY' }));
  const cells = await screen.findByLabelText('One-time code');
  // Only the next call fails. Entering the six digits is enough to make it.
  jest.spyOn(auth, 'linkWithCredential').mockRejectedValueOnce(new AuthError('auth/unknown'));
  fireEvent.changeText(cells, '123456');
  expect(await screen.findByText(Messages.requestError)).toBeVisible();
  expect(screen.getByRole('button', { name: 'VERIFY' })).toBeEnabled();
});

test('RESEND OTP sends another SMS, however recent the last one is', async () => {
  await signInNewCustomer(store);
  renderScreen(() => <PhoneNumberView initialValue={SAVED} scrollToForm={() => undefined} />, {
    store,
  });
  await userEvent.press(screen.getByRole('button', { name: 'VERIFY' }));
  // The button stays locked until there is a problem with the code, so a wrong one is entered
  // first.
  fireEvent.changeText(await screen.findByLabelText('One-time code'), '000000');
  const resend = screen.getByRole('button', { name: 'RESEND OTP' });
  await waitFor(() => expect(resend).toBeEnabled());
  // Spied on only now, so the first SMS can't satisfy the check.
  const sendCode = jest.spyOn(auth, 'verifyPhoneNumber');
  fireEvent.press(resend);
  await waitFor(() => expect(sendCode).toHaveBeenCalledWith(`+91${SAVED}`, true));
});
