import { PASSWORD } from '../backend/seeds/customers';
import type { Session } from '../src/platform/auth.web';

async function sendRequest(method: string, path: string, body?: object, token?: string) {
  const response = await fetch(`${location.origin}${path}`, {
    method,
    headers: {
      'Content-Type': 'application/json',
      ...(token && { Authorization: `Bearer ${token}` }),
    },
    body: body && JSON.stringify(body),
  });
  return { status: response.status, body: (await response.json()) as unknown };
}

/** Returns a function that sends requests to the customer API with this token, without the app. */
export const requestWithToken = (token?: string) => (method: string, path: string, body?: object) =>
  sendRequest(method, `/marketplace/v1/customer/api${path}`, body, token);

/** Like `requestWithToken`, with the token of a seeded customer. */
export async function requestAsCustomer(email: string) {
  const credential = { providerId: 'password', email, password: PASSWORD };
  const { body } = await sendRequest('POST', '/identity/sign-in', { credential });
  return requestWithToken((body as Session).idToken.token);
}

/** Like `requestWithToken`, with the token of a new account. */
export async function requestAsNewCustomer(email: string) {
  const { body } = await sendRequest('POST', '/identity/sign-up', { email, password: PASSWORD });
  return requestWithToken((body as Session).idToken.token);
}
