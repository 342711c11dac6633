/*
 * Runs through the life of a device key: registering it, signing in with it and unlinking it. Real
 * RSA keys sign the data, so the backend's verification is tested as well as its rules about time.
 */
import { generateKeyPairSync, sign } from 'node:crypto';
import { auth } from '../../src/platform/auth';
import { requestWithToken, requestAsCustomer } from '../../test/requestAsCustomer';
import { EMAILS } from '../seeds/customers';

test('only a registered key with a recent signature signs its owner in', async () => {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const stranger = generateKeyPairSync('rsa', { modulusLength: 2048 });
  // Signs the time with five more characters after it, the form that the login route takes apart.
  const logIn = (key: typeof privateKey, time = Date.now()) => {
    const data = `${time}abcde`;
    const signature = sign('sha256', Buffer.from(data), key).toString('base64');
    return requestWithToken()('POST', '/customer/credentials/login', {
      credentials: { data, signature },
    });
  };

  const ask = await requestAsCustomer(EMAILS.plain);
  const text = publicKey.export({ format: 'der', type: 'spki' }).toString('base64');
  await ask('POST', '/customer/credentials/register', { credentials: { publicKey: text } });
  expect((await ask('GET', '/customer/profile')).body).toMatchObject({ hasDevicePublicKey: true });

  expect((await logIn(stranger.privateKey)).status).toBe(401);
  // The key is right here and the signature matches; an age of one hour is the sole reason for the
  // refusal.
  expect((await logIn(privateKey, Date.now() - 3_600_000)).status).toBe(401);
  const { firebaseCustomToken } = (await logIn(privateKey)).body as { firebaseCustomToken: string };
  // Exchanging the token shows whose account it opens, which the login reply alone doesn't tell.
  const { user } = await auth.signInWithCustomToken(firebaseCustomToken);
  expect(user.email).toBe(EMAILS.plain);

  await ask('POST', '/customer/credentials/unlink');
  expect((await logIn(privateKey)).status).toBe(401);
});
