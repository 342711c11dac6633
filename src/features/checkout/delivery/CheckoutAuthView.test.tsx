/*
 * Checks when the sign-in step calls `onComplete`, using a test backend that can hold or fail
 * chosen requests. Each test gets a new store and a cleared mock, and the account is signed out
 * afterwards, since `auth` is shared between tests.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { auth } from '@/platform/auth';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS, PASSWORD } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signIn } from '../../../../test/signIn';
import { waitForRequests } from '../../../../test/waitForRequests';
import { CheckoutAuthView } from './CheckoutAuthView';

const PROFILE = '/customer/profile';

const onComplete = jest.fn();
let store: AppStore;
const open = () => renderScreen(() => <CheckoutAuthView onComplete={onComplete} />, { store });

beforeEach(async () => {
  onComplete.mockClear();
  store = createStore();
  await backend.forgetRequests();
});
afterEach(() => auth.signOut());

test('the step completes only once the app has a token for the account', async () => {
  await auth.signInWithEmailAndPassword(EMAILS.plain, PASSWORD);
  open();
  await act(() => waitForRequests(store));
  // Signing in through `auth` alone supplies the user's metadata but no access token in the store,
  // so the step must still wait.
  expect(onComplete).not.toHaveBeenCalled();
  // The step doesn't wait for a returning customer's profile: the next step loads it.
  await act(() => signIn(store));
  expect(onComplete).toHaveBeenCalledTimes(1);
});

const submit = async (placeholder: string, text: string) => {
  const field = await screen.findByPlaceholderText(placeholder);
  await userEvent.type(field, text, { submitEditing: true });
};

test.each([
  ['is loaded', undefined],
  ['has failed to load', 500],
] as const)('the step completes for a new customer once the profile %s', async (_case, status) => {
  open();
  await submit('Enter Email or Phone number', `new-${status}@tarvel.test`);
  await submit('Password', PASSWORD);
  // Hold the profile before the last submit, which starts the request. Without a status, the
  // response is only delayed.
  await backend.misbehave({ path: PROFILE, isHeld: true, status });
  await submit('Verify password', PASSWORD);
  // Without this wait, the next check could pass merely because the profile request hadn't started
  // yet.
  await waitFor(async () => expect(await backend.requests(PROFILE)).toHaveLength(1));
  expect(onComplete).not.toHaveBeenCalled();
  await backend.behave();
  await waitFor(() => expect(onComplete).toHaveBeenCalledTimes(1));
});
