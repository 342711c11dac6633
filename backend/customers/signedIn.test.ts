/*
 * Tests through the profile route whom the backend takes the caller for. Missing, malformed,
 * forged and expired tokens must all get the same refusal.
 */
import type { CustomerProfile } from '../../src/api/records/customer';
import { backend } from '../../test/backend';
import { requestWithToken, requestAsCustomer } from '../../test/requestAsCustomer';
import { EMAILS } from '../seeds/customers';

test('a request without a valid token is refused with 401', async () => {
  const refusal = { name: 'Unauthorized', detail: expect.any(String), status: 401 };
  const forged = 'eyJhbGciOiJub25lIn0.eyJjaWQiOjEwMDF9.';
  for (const token of [undefined, 'nonsense', forged]) {
    expect(await requestWithToken(token)('GET', '/customer/profile')).toEqual({
      status: 401,
      body: refusal,
    });
  }

  // Must precede the sign-in, so that the token issued next has expired by the time it is used.
  await backend.setIdTokenLifetime(0);
  const ask = await requestAsCustomer(EMAILS.plain);
  expect((await ask('GET', '/customer/profile')).body).toEqual(refusal);
  // The backend is shared, so the next test needs a token that lasts.
  await backend.setIdTokenLifetime(3600);
});

test('an administrator gets the profile of the customer for whom they act', async () => {
  const ask = await requestAsCustomer(EMAILS.administrator);
  const profile = (await ask('GET', '/customer/profile')).body as CustomerProfile;
  // The administrator signs in with their own address, yet the profile is the other customer's.
  expect(profile.email).toBe(EMAILS.plain);
});
