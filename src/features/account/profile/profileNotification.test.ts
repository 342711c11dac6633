import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { settle } from '../../../../test/settle';
import { signIn } from '../../../../test/signIn';
import { getProfileNotification, updateProfileNotification } from './profileNotification';

const PATH = '/customer/profile/notification';

let store = createStore();

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await signIn(store);
});
afterEach(async () => {
  if (auth.currentUser) await auth.signOut();
});

test('the customer’s choice is kept', async () => {
  const choice = { email: false, sms: true, whatsApp: true };
  expect(await store.dispatch(updateProfileNotification(choice))).toEqual(choice);
  expect(await store.dispatch(getProfileNotification())).toEqual(choice);
  expect(recorder.calls('crashLog', 'log')).toEqual([
    ['updateProfileNotification: start'],
    ['updateProfileNotification: success'],
    ['getProfileNotification: start'],
    ['getProfileNotification: success'],
  ]);
});

test('a refusal comes back, and an expired sign-in ends', async () => {
  const refusal = { status: 403, detail: 'Sign in again' };
  await backend.misbehave({ path: PATH, status: 403, body: refusal });
  expect(await store.dispatch(getProfileNotification())).toEqual(refusal);
  await settle(store);
  expect(store.getState().user.access_token).toBeNull();
  expect(store.getState().alert.alertHeader).toBe('Session expired');
});

test('an answer that can’t be read has a text for the customer', async () => {
  await backend.misbehave({ path: PATH, body: '<html>' });
  expect(await store.dispatch(getProfileNotification())).toHaveProperty('detail');
});
