import { WEBSITE_HOST } from '@/config/constants';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { getParameterByName } from '@/ui/getParameterByName';

const REQUESTED_FOR_KEY = 'signInLinkEmail';

/**
 * E-mails a link that signs in once, and remembers that its address was asked for here. One that the
 * customer hasn't typed may be a stranger's, who would have her shop in his account: the link then
 * asks her for it.
 */
export async function sendSignInLink(email: string, { isTyped = true } = {}): Promise<void> {
  const url = `${WEBSITE_HOST}/u/change-password?email=${email}`;
  await auth.sendSignInLinkToEmail(email, { url, handleCodeInApp: true });
  if (isTyped) deviceStorage.set(REQUESTED_FOR_KEY, email);
}

export const isRequestedHere = (email: string) =>
  deviceStorage.getString(REQUESTED_FOR_KEY) === email;

export const forgetRequestedLink = () => deviceStorage.remove(REQUESTED_FOR_KEY);

/** The address that a link was sent to; the empty text when the link doesn't name it. */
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
