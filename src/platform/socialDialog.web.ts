import { outside, type SocialProvider } from './standIns.web';

const NAMES: Record<SocialProvider, string> = { google: 'Google', facebook: 'Facebook' };

/**
 * Asks who signs in at Google or Facebook. The answer is the token that the local backend reads:
 * the person as JSON. Null when the customer closes the dialog.
 */
export function askForPerson(provider: SocialProvider): { id: string; token: string } | null {
  const expected = outside.people[provider];
  if (expected === null) return null;
  const email = expected ? '' : globalThis.prompt?.(`Your ${NAMES[provider]} account’s e-mail`);
  const person = expected ?? (email ? { id: email, email, name: email.split('@')[0] } : null);
  return person && { id: person.id, token: JSON.stringify(person) };
}
