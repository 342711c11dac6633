import { standInState, type SocialPerson, type SocialProvider } from './standIns.web';
import { coverApp } from './systemScreen.web';

const NAMES: Record<SocialProvider, string> = {
  google: 'Google',
  facebook: 'Facebook',
  apple: 'Apple',
};

interface SignedInPerson extends SocialPerson {
  token: string;
}

async function showDialog(provider: SocialProvider): Promise<SignedInPerson | null> {
  const preset = standInState.people[provider];
  if (preset === null) return null;
  const email = preset ? '' : globalThis.prompt?.(`Your ${NAMES[provider]} account’s e-mail`);
  const person =
    preset ?? (email ? { id: email, email, name: email.split('@')[0] ?? email } : null);
  return person && { ...person, token: JSON.stringify(person) };
}

/**
 * Asks who signs in at the provider. The result contains the token that the local backend reads:
 * the person as JSON. Null if the customer closes the dialog.
 */
export const askForPerson = (provider: SocialProvider) => coverApp(() => showDialog(provider));
