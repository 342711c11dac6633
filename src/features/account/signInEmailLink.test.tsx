/*
 * Runs the email-link sign-in against the test backend, from requesting a link to the resulting
 * store state. Each case gets a link through `requestLink` and dispatches `signInEmailLink` with
 * it. What follows depends on whether the device still has the requested address in storage and on
 * who is signed in beforehand. The cases check the user state, the toast, `onDone` and the
 * requests that reached the backend.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { recorder } from '@/platform/recorder.web';
import { selectAlertState } from '@/store/alertSlice';
import { receiveOrdersList } from '@/store/ordersActions';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { LinkEmailModal } from './LinkEmailModal';
import { sendSignInEmailLink } from './signIn/passwordEmails';
import { signInEmailLink } from './signInEmailLink';

/**
 * Replaced before each test. The helpers below read the variable when they are called, so they see
 * the current store.
 */
let store = createStore();
const user = () => store.getState().user;
const toast = () => selectAlertState(store.getState()).timeoutAlertParams;

/** Requests a sign-in link and returns it. With `elsewhere`, as if another device had requested it. */
async function requestLink(email: string, { elsewhere = false } = {}) {
  // Sending the link also saves the address in `deviceStorage`. Clearing the storage removes it,
  // so `isRequestedHere` is false and the sign-in has to ask for the address.
  expect(await store.dispatch(sendSignInEmailLink(email))).toBe(true);
  if (elsewhere) deviceStorage.clearAll();
  return (await backend.messages(email)).at(-1)?.link ?? '';
}

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});
// The Firebase session lives outside the store, so a new store alone would leave the customer
// signed in for the next test. A rejected sign-out is ignored.
afterEach(() => auth.signOut().catch(() => undefined));

test('a link that this device requested signs in at once', async () => {
  const link = await requestLink(EMAILS.plain);
  const onDone = jest.fn();
  await store.dispatch(signInEmailLink(link, onDone));
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(user()).toMatchObject({ email: EMAILS.plain, access_token: expect.any(String) });
  // The thunk starts `loadAccount` without awaiting it, so the profile may arrive after the
  // dispatch has resolved.
  await waitFor(() => expect(user().profile?.first_name).toBe('Asha'));
  expect(toast()?.message).toBe(Messages.signIn);
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([['Login', { method: 'email_link' }]]);
});

// The address isn't encoded in the link, so its plus sign is read as a blank. `getLinkEmail` has
// to turn it back, or the address would match neither the saved one nor the account.
test('a link for an address with a plus sign signs in', async () => {
  const email = 'asha+parts@tarvel.example';
  await store.dispatch(signInEmailLink(await requestLink(email)));
  expect(user().email).toBe(email);
});

describe('a link that another device requested', () => {
  const setup = async () => {
    renderScreen(LinkEmailModal, { store });
    const link = await requestLink(EMAILS.plain, { elsewhere: true });
    let signingIn: Promise<void> | undefined;
    // Not awaited here: the thunk stays pending until the prompt is answered, and the tests answer
    // it later.
    act(() => {
      signingIn = store.dispatch(signInEmailLink(link));
    });
    // The pending promise is wrapped in an object. Returned by itself from an async function, it
    // would be awaited by `setup`, which would then never finish.
    return { signingIn, field: await screen.findByPlaceholderText('Email') };
  };

  // A wrong address keeps the prompt open and the thunk pending, so the customer can correct it.
  // The second attempt submits from the keyboard instead of the button.
  test('signs in once the customer has typed its address', async () => {
    const { signingIn, field } = await setup();
    await userEvent.type(field, EMAILS.newcomer);
    await userEvent.press(screen.getByRole('button', { name: 'SIGN IN' }));
    expect(await screen.findByText('The link was sent to another email')).toBeVisible();
    expect(user().access_token).toBeNull();

    await userEvent.clear(field);
    await userEvent.type(field, EMAILS.plain, { submitEditing: true });
    await signingIn;
    expect(user().email).toBe(EMAILS.plain);
  });

  // Closing the prompt ends the thunk before `requestAuth`, so no loading state starts and the
  // link isn't used.
  test('does not sign in if the prompt for the address is closed', async () => {
    const { signingIn } = await setup();
    await userEvent.press(screen.getByRole('button', { name: 'Close' }));
    await signingIn;
    expect(user()).toMatchObject({ access_token: null, isFetching: false });
    expect(await backend.requests('/identity/sign-in')).toEqual([]);
  });
});

test('a link for the signed-in customer asks nothing and loads nothing', async () => {
  await signIn(store, EMAILS.plain);
  const link = await requestLink(EMAILS.plain);
  // Drops the requests of the first sign-in, so that the check at the end counts just those that
  // the link causes.
  await backend.forgetRequests();
  const onDone = jest.fn();
  await store.dispatch(signInEmailLink(link, onDone));
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(toast()).toBeNull();
  expect(await backend.requests('/marketplace')).toEqual([]);
});

test('a link for another account replaces the signed-in customer and their data', async () => {
  await signIn(store, EMAILS.plain);
  // A total of 7 makes the 0 expected below prove that the previous customer's orders were
  // cleared.
  store.dispatch(receiveOrdersList([], 7));
  renderScreen(() => null, { store, name: 'OrderInfo', params: { orderId: '80417' } });
  const link = await requestLink(EMAILS.business);
  await act(() => store.dispatch(signInEmailLink(link)));
  expect(store.getState().orders.orderListTotal).toBe(0);
  expect(getMainRoute()?.name).toBe('Home');
  await waitFor(() => expect(user().profile?.first_name).toBe('Vikram'));
  expect(user().email).toBe(EMAILS.business);
});

// The two links fail at different points: the expired one is refused after `requestAuth` has
// started the loading state, the one without an address before it. Both must end with the same
// toast and without `onDone`.
test.each<[string, () => Promise<string>]>([
  [
    'an expired link',
    async () => {
      const link = await requestLink(EMAILS.plain);
      await backend.passTime(61 * 60);
      return link;
    },
  ],
  ['a link without an address', async () => 'https://tarvel.example/u/email-action?oobCode=1'],
])('%s shows an error and ends the loading state', async (_, getLink) => {
  const onDone = jest.fn();
  await store.dispatch(signInEmailLink(await getLink(), onDone));
  expect(toast()).toEqual({ type: 'error', message: Messages.requestError });
  expect(user()).toMatchObject({ access_token: null, isFetching: false });
  expect(onDone).not.toHaveBeenCalled();
});
