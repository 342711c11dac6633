/*
 * Runs both e-mail thunks through a store against the test backend, and checks the returned
 * boolean, the user state and the link in the newest message. The tests share one store, so each
 * starts with the state that the one before has left.
 */
import { Messages } from '@/config/Messages';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { sendPasswordRecovery, sendSignInEmailLink } from './passwordEmails';

const store = createStore();
const user = () => store.getState().user;

test.each([
  ['a link to choose a new password', sendPasswordRecovery, 'mode=resetPassword'],
  ['a link that signs in', sendSignInEmailLink, 'mode=signIn'],
])('%s is sent', async (_, send, mode) => {
  expect(await store.dispatch(send(EMAILS.plain))).toBe(true);
  expect(user()).toMatchObject({ sentRecoveryMessage: true, recoveryIsFetching: false });
  expect((await backend.messages(EMAILS.plain)).at(-1)?.link).toContain(mode);
});

test('a failure ends the loading state and shows why', async () => {
  await backend.misbehave({
    path: '/identity/send-password-reset',
    status: 400,
    body: { name: 'auth/user-not-found', detail: 'There is no such user' },
  });
  // This thunk shows the error's own message, so the text set up above reaches the state
  // unchanged.
  expect(await store.dispatch(sendPasswordRecovery('nobody@tarvel.example'))).toBe(false);
  expect(user()).toMatchObject({ authError: 'There is no such user', recoveryIsFetching: false });

  // Here the text is chosen by the error's code instead.
  expect(await store.dispatch(sendSignInEmailLink('nobody'))).toBe(false);
  expect(user()).toMatchObject({ authError: Messages.invalidEmail, recoveryIsFetching: false });
});
