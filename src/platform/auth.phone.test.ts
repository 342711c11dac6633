import * as firebase from '@react-native-firebase/auth';
import type { PhoneAuthListener } from '@react-native-firebase/auth';
import { auth } from './auth';

jest.mock('@react-native-firebase/auth', () => ({
  EmailAuthProvider: { PROVIDER_ID: 'password' },
  PhoneAuthProvider: { credential: (id: string, code: string) => ({ id, code }) },
  PhoneAuthState: { CODE_SENT: 'sent', AUTO_VERIFIED: 'verified', ERROR: 'error' },
  getAuth: () => ({ currentUser: { uid: 'asha' } }),
  signInWithEmailAndPassword: jest.fn(),
  reauthenticateWithCredential: jest.fn(),
  signInWithCredential: jest.fn(),
  verifyPhoneNumber: jest.fn(),
  onAuthStateChanged: () => () => undefined,
  linkWithCredential: jest.fn(async () => ({})),
  unlink: jest.fn(async () => ({})),
  updatePhoneNumber: jest.fn(async () => undefined),
  reload: jest.fn(async () => undefined),
}));

const mocked = jest.mocked(firebase);
const refusal = (code: string) => Object.assign(new Error(code), { code });

test.each([
  ['auth/invalid-credential', 'auth/wrong-password'],
  ['auth/too-many-requests', 'auth/too-many-requests'],
])('a password refused with %s rejects with %s', async (firebaseCode, code) => {
  mocked.signInWithEmailAndPassword.mockRejectedValue(refusal(firebaseCode));
  await expect(auth.signInWithEmailAndPassword('a@b.c', 'guessed')).rejects.toMatchObject({ code });
});

test('a refused Google account keeps its error code', async () => {
  const code = 'auth/invalid-credential';
  mocked.reauthenticateWithCredential.mockRejectedValue(refusal(code));
  const google = { providerId: 'google.com' };
  await expect(auth.reauthenticateWithCredential(google)).rejects.toMatchObject({ code });
});

const mockVerification = (snapshot: object) =>
  mocked.verifyPhoneNumber.mockReturnValue({
    on: (_event: string, observe: (snapshot: object) => void) => observe(snapshot),
  } as unknown as PhoneAuthListener);

test.each([
  [{ state: 'sent', verificationId: 'v1' }, { id: 'v1', code: '123456' }, false],
  [{ state: 'verified', verificationId: '+919847012345' }, { id: null, code: '' }, true],
])('after the event %o, the credential %o signs in', async (snapshot, credential, needsNoCode) => {
  mockVerification(snapshot);
  const confirmation = await auth.signInWithPhoneNumber('+919847012345');
  expect(confirmation.needsNoCode).toBe(needsNoCode);
  await confirmation.confirm(credential.code);
  expect(mocked.signInWithCredential).toHaveBeenLastCalledWith(expect.anything(), credential);

  const { verificationId } = await auth.verifyPhoneNumber('+919847012345');
  expect(auth.phoneCredential(verificationId, credential.code)).toEqual(credential);
});

test('a refused phone number rejects with Firebase’s error', async () => {
  const error = { code: 'auth/invalid-phone-number' };
  mockVerification({ state: 'error', error });
  await expect(auth.signInWithPhoneNumber('98470')).rejects.toMatchObject(error);
});

const phone = { providerId: 'phone' };

test('an expired one-time code has the same error code on all phones', async () => {
  mockVerification({ state: 'sent', verificationId: 'v1' });
  const { confirm } = await auth.signInWithPhoneNumber('+919847012345');
  const late = refusal('auth/session-expired');
  mocked.signInWithCredential.mockRejectedValueOnce(late);
  mocked.linkWithCredential.mockRejectedValueOnce(late);
  mocked.updatePhoneNumber.mockRejectedValueOnce(late);
  const code = 'auth/code-expired';
  await expect(confirm('123456')).rejects.toMatchObject({ code });
  await expect(auth.linkWithCredential(phone)).rejects.toMatchObject({ code });
  await expect(auth.updatePhoneNumber(phone)).rejects.toMatchObject({ code });
});

test.each<[string, () => Promise<unknown>]>([
  ['is added', () => auth.linkWithCredential(phone)],
  ['is taken away', () => auth.unlink('phone')],
  ['is replaced', () => auth.updatePhoneNumber(phone)],
  ['was changed elsewhere', () => auth.reload()],
])('onUserChanged reports when a way to sign in %s', async (_, change) => {
  const listener = jest.fn();
  const unsubscribe = auth.onUserChanged(listener);
  await change();
  expect(listener).toHaveBeenCalledTimes(1);
  unsubscribe();
  await change();
  expect(listener).toHaveBeenCalledTimes(1);
});
