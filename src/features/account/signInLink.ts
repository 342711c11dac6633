import { WEBSITE_HOST } from '@/config/constants';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { getParameterByName } from '@/ui/getParameterByName';

const REQUESTED_FOR_KEY = 'signInLinkEmail';

/**
 * E-mails a link that signs in once. A typed address is saved, so that the link signs in without asking for
 * it. An address that wasn't typed may be an attacker's, who wants the customer to shop in the attacker's
 * account: the link then asks for the address.
 */
export async function sendSignInLink(email: string, { isTyped = true } = {}): Promise<void> {
  const url = `${WEBSITE_HOST}/u/change-password?email=${email}`;
  await auth.sendSignInLinkToEmail(email, { url, handleCodeInApp: true });
  if (isTyped) deviceStorage.set(REQUESTED_FOR_KEY, email);
}

export const isRequestedHere = (email: string) =>
  deviceStorage.getString(REQUESTED_FOR_KEY) === email;

export const forgetRequestedLink = () => deviceStorage.remove(REQUESTED_FOR_KEY);

/** The e-mail address that a link was sent to; an empty string if the link doesn't contain it. */
export function getLinkEmail(link: string): string {
  const continueUrl = getParameterByName('continueUrl', link) ?? '';
  // The address isn't encoded there, so its plus signs read as blanks.
  const email = getParameterByName('email', continueUrl)?.replace(/\s/g, '+') ?? '';
  try {
    return decodeURIComponent(email);
  } catch {
    return email;
  }
}
