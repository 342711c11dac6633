import { standInState, type SocialPerson, type SocialProvider } from './standIns.web';

const NAMES: Record<SocialProvider, string> = {
  google: 'Google',
  facebook: 'Facebook',
  apple: 'Apple',
};

interface SignedInPerson extends SocialPerson {
  token: string;
}

/**
 * Asks who signs in at the provider. The answer holds the token that the local backend reads:
 * the person as JSON. Null when the customer closes the dialog.
 */
export function askForPerson(provider: SocialProvider): SignedInPerson | null {
  const expected = standInState.people[provider];
  if (expected === null) return null;
  const email = expected ? '' : globalThis.prompt?.(`Your ${NAMES[provider]} account’s e-mail`);
  const person =
    expected ?? (email ? { id: email, email, name: email.split('@')[0] ?? email } : null);
  return person && { ...person, token: JSON.stringify(person) };
}
