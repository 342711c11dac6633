import { isHelpDesk } from '../helpDesk';
import type { SupportFormLink } from './SupportFormConfig';

const TOKEN_PLACE = '<FB_JWT_TOKEN>';
const START_PAGE = '%2F';

/** The configured link to the customer's tickets, which also tells how the help desk is signed in to. */
export const MY_TICKETS = 'my_tickets';

/**
 * The address that shows a configured link to a signed-in customer. Where the link has no place for
 * her token, it is the help desk's start page. Null for what is no address.
 */
export function toHelpDeskAddress(
  url: string,
  token: string,
  links: readonly SupportFormLink[],
): string | null {
  const fill = (template: string) => template.replace(TOKEN_PLACE, () => token);
  const tickets = links.find(({ id }) => id === MY_TICKETS);
  const address =
    url.includes(TOKEN_PLACE) || !tickets
      ? fill(url)
      : fill(tickets.url).replace(/(redirect=).*/, `$1${START_PAGE}`);
  try {
    // A mistyped link must not carry the token to somebody else.
    return isHelpDesk(new URL(address)) ? address : url;
  } catch {
    return null;
  }
}
