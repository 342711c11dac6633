import * as firebase from '@react-native-firebase/auth';
import { auth } from './auth';

jest.mock('@react-native-firebase/auth', () => ({
  EmailAuthProvider: { PROVIDER_ID: 'password' },
  PhoneAuthProvider: { credential: (id: string, code: string) => ({ id, code }) },
  PhoneAuthState: { CODE_SENT: 'sent', ERROR: 'error' },
  getAuth: () => ({ currentUser: { uid: 'asha' } }),
  signInWithEmailAndPassword: jest.fn(),
  reauthenticateWithCredential: jest.fn(),
  signInWithCredential: jest.fn(),
  verifyPhoneNumber: (_auth: unknown, number: string) => ({
    on: (_event: string, observe: (snapshot: object) => void) =>
      observe(
        number.startsWith('+')
          ? { state: 'sent', verificationId: `sent to ${number}` }
          : { state: 'error', error: { code: 'auth/invalid-phone-number' } },
      ),
  }),
}));

const mocked = jest.mocked(firebase);
const refusal = (code: string) => Object.assign(new Error(code), { code });

test.each([
  ['auth/invalid-credential', 'auth/wrong-password'],
  ['auth/too-many-requests', 'auth/too-many-requests'],
])('a password refused with %s reads as %s', async (given, code) => {
  mocked.signInWithEmailAndPassword.mockRejectedValue(refusal(given));
  await expect(auth.signInWithEmailAndPassword('a@b.c', 'guessed')).rejects.toMatchObject({ code });
});

test('a refused Google account is no wrong password', async () => {
  const code = 'auth/invalid-credential';
  mocked.reauthenticateWithCredential.mockRejectedValue(refusal(code));
  const google = { providerId: 'google.com' };
  await expect(auth.reauthenticateWithCredential(google)).rejects.toMatchObject({ code });
});

test('a typed SMS code signs in with the verification that sent it', async () => {
  const confirmation = await auth.signInWithPhoneNumber('+919847012345');
  await confirmation.confirm('123456');
  const credential = { id: 'sent to +919847012345', code: '123456' };
  expect(mocked.signInWithCredential).toHaveBeenCalledWith(expect.anything(), credential);

  const failure = { code: 'auth/invalid-phone-number' };
  await expect(auth.signInWithPhoneNumber('98470')).rejects.toMatchObject(failure);
});
