import { EMAILS, PASSWORD } from '../../backend/seeds/customers';
import { backend } from '../../test/backend';
import { requestWithToken } from '../../test/requestAsCustomer';
import { auth } from './auth';
import type { AuthService } from './AuthService';

const MINUTE = 60;
const PHONE = '+919847012345';
const CONTINUE = { url: 'https://tarvel.example/u/change-password?email=', handleCodeInApp: true };

const google = (id: string, email: string) =>
  auth.googleCredential(JSON.stringify({ id, email, name: 'Somebody' }));

const newest = async (to: string) => (await backend.messages(to)).at(-1);

async function sendLink(email: string): Promise<string> {
  await auth.sendSignInLinkToEmail(email, CONTINUE);
  return (await newest(email))?.link ?? '';
}

const codeIn = (link: string) => new URL(link).searchParams.get('oobCode') ?? '';

const signIn = (email = EMAILS.plain, password = PASSWORD) =>
  auth.signInWithEmailAndPassword(email, password);

describe('refusals', () => {
  const refusals: [string, string, () => Promise<unknown>][] = [
    ['auth/wrong-password', 'a wrong password', () => signIn(EMAILS.plain, 'guessed')],
    ['auth/user-not-found', 'an unknown e-mail', () => signIn('nobody@tarvel.example')],
    [
      'auth/too-many-requests',
      'even the right password after five wrong ones',
      async () => {
        for (let tries = 0; tries < 5; tries++) {
          await signIn(EMAILS.withNineCars, 'guessed').catch(() => undefined);
        }
        await signIn(EMAILS.withNineCars);
      },
    ],
    [
      'auth/email-already-in-use',
      'signing up with an e-mail that has an account',
      () => auth.createUserWithEmailAndPassword(EMAILS.plain.toUpperCase(), PASSWORD),
    ],
    [
      'auth/invalid-verification-code',
      'a wrong SMS code',
      async () => (await auth.signInWithPhoneNumber(PHONE)).confirm('wrong'),
    ],
    [
      'auth/code-expired',
      'an SMS code used twice',
      async () => {
        const confirmation = await auth.signInWithPhoneNumber(PHONE);
        const code = (await newest(PHONE))?.code ?? '';
        await confirmation.confirm(code);
        await confirmation.confirm(code);
      },
    ],
    [
      'auth/expired-action-code',
      'an old link',
      async () => {
        const link = await sendLink(EMAILS.plain);
        await backend.passTime(61 * MINUTE);
        await auth.signInWithEmailLink(EMAILS.plain, link);
      },
    ],
    [
      'auth/invalid-action-code',
      'a link when a newer one was sent',
      async () => {
        const link = await sendLink(EMAILS.plain);
        await sendLink(EMAILS.plain);
        await auth.checkActionCode(codeIn(link));
      },
    ],
    [
      'auth/account-exists-with-different-credential',
      'Google, for an e-mail whose account has no Google',
      () => auth.signInWithCredential(google('1', EMAILS.plain)),
    ],
    [
      'auth/credential-already-in-use',
      'linking a Google account that another customer has',
      async () => {
        await auth.signInWithCredential(google('2', 'taken@gmail.example'));
        await signIn();
        await auth.linkWithCredential(google('2', 'taken@gmail.example'));
      },
    ],
    [
      'auth/requires-recent-login',
      'a new password long after the sign-in',
      async () => {
        await signIn();
        await backend.passTime(6 * MINUTE);
        await auth.updatePassword('new-password');
      },
    ],
    [
      'auth/user-mismatch',
      'confirming with the password of somebody else',
      async () => {
        await signIn();
        await auth.reauthenticateWithCredential(auth.emailCredential(EMAILS.newcomer, PASSWORD));
      },
    ],
  ];

  test.each(refusals)('%s: %s', async (code, _, attempt) => {
    await expect(attempt()).rejects.toMatchObject({ code });
  });
});

test('a sign-up creates a user whose token has the customer’s id', async () => {
  const { user, additionalUserInfo } = await auth.createUserWithEmailAndPassword(
    'new@tarvel.example',
    'secret-words',
  );
  expect(additionalUserInfo?.isNewUser).toBe(true);
  expect(user.metadata.creationTime).toBe(user.metadata.lastSignInTime);
  const { claims } = await user.getIdTokenResult();
  expect(claims).toMatchObject({ cid: expect.any(Number) });
  expect(claims.asCid).toBeUndefined();
});

test('a phone number, once verified, signs in to the same account', async () => {
  const phone = '+919000000001';
  const { user } = await signIn(EMAILS.newcomer);
  const { verificationId } = await auth.verifyPhoneNumber(phone);
  const sent = (await newest(phone))?.code ?? '';
  await auth.linkWithCredential(auth.phoneCredential(verificationId, sent));
  expect(auth.currentUser?.phoneNumber).toBe(phone);

  await auth.signOut();
  const confirmation = await auth.signInWithPhoneNumber(phone);
  const again = await confirmation.confirm((await newest(phone))?.code ?? '');
  expect(again.user.uid).toBe(user.uid);
});

test('a forgotten password is replaced through the e-mailed link', async () => {
  await auth.sendPasswordResetEmail(EMAILS.business);
  const code = codeIn((await newest(EMAILS.business))?.link ?? '');
  expect(await auth.checkActionCode(code)).toEqual({
    operation: 'PASSWORD_RESET',
    data: { email: EMAILS.business },
  });
  await auth.confirmPasswordReset(code, 'remembered');
  await expect(signIn(EMAILS.business)).rejects.toMatchObject({ code: 'auth/wrong-password' });
  await signIn(EMAILS.business, 'remembered');
});

test('onAuthStateChanged reports every sign-in and sign-out until it is unsubscribed', async () => {
  await signIn();
  const reported: (string | null | undefined)[] = [];
  const unsubscribe = auth.onAuthStateChanged((user) => reported.push(user && user.email));
  await auth.authStateReady();
  await auth.signOut();
  await signIn(EMAILS.newcomer);
  unsubscribe();
  await auth.signOut();
  expect(reported).toEqual([EMAILS.plain, null, EMAILS.newcomer]);
});

test('an ID token is reused until it has expired, then renewed', async () => {
  await backend.setIdTokenLifetime(0);
  const { user } = await signIn();
  await backend.setIdTokenLifetime(3600);
  const renewed = await user.getIdTokenResult();
  expect(Date.parse(renewed.expirationTime)).toBeGreaterThan(Date.now());
  expect(await user.getIdTokenResult()).toBe(renewed);
});

describe('after a reload of the page', () => {
  function loadPage(): AuthService {
    let loaded: AuthService | undefined;
    jest.isolateModules(() => {
      loaded = (jest.requireActual('./auth') as { auth: AuthService }).auth;
    });
    if (!loaded) throw new Error('The module was not loaded');
    return loaded;
  }

  beforeEach(() => {
    const storage = jest.requireActual('react-native-mmkv').createMMKV();
    jest.doMock('react-native-mmkv', () => ({ createMMKV: () => storage }));
  });

  test('the customer is still signed in', async () => {
    await loadPage().signInWithEmailAndPassword(EMAILS.plain, PASSWORD);
    const reloaded = loadPage();
    expect(reloaded.currentUser?.email).toBe(EMAILS.plain);
    await reloaded.authStateReady();
    expect(reloaded.currentUser?.email).toBe(EMAILS.plain);
  });

  test('a customer whose account was deleted is signed out before authStateReady settles', async () => {
    const { user } = await loadPage().createUserWithEmailAndPassword(
      'leaving@tarvel.example',
      'secret-words',
    );
    const { token } = await user.getIdTokenResult();
    await requestWithToken(token)('POST', '/customer/remove-account', {});

    const reloaded = loadPage();
    await reloaded.authStateReady();
    expect(reloaded.currentUser).toBeNull();
  });
});
