/*
 * Signs a customer in at the test backend over HTTP, without the app's form, and stores the result
 * where the app looks for it at its start. A single sign-in supplies the session, the access token
 * with its expiry, and the return value, so the three agree.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { toExpiryText } from '../src/api/toExpiryText';
import type { Session } from '../src/platform/auth.web';
import { fillStorage } from './fillStorage';

/** Lets the app start with a customer signed in. Call it before `goto`. Returns the access token. */
export async function startSignedIn(page: Page, { url }: BackendControl, email = EMAILS.plain) {
  const response = await fetch(`${url}/identity/sign-in`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ credential: { providerId: 'password', email, password: PASSWORD } }),
  });
  const session = (await response.json()) as Session;
  const { token } = session.idToken;
  // The onboarding is marked as seen, as for a guest, so that it doesn't stand before the first
  // page.
  await fillStorage(page, {
    'auth\\session': session,
    'secure\\credentials': { access_token: token, tokenExpires: toExpiryText(session.idToken) },
    'root\\user': { onboarding: true },
  });
  return token;
}
