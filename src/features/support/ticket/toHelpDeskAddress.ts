import { isHelpDesk } from '../helpDesk';
import type { SupportFormLink } from './SupportFormConfig';

const TOKEN_PLACE = '<FB_JWT_TOKEN>';
const START_PAGE = '%2F';

/** The id of the configured link to the customer's tickets. Its URL is also the template for signing in. */
export const MY_TICKETS = 'my_tickets';

/**
 * Returns the URL that opens a configured link for a signed-in customer. If the link has no placeholder for
 * the token, the URL signs in to the start page of the help desk. Null if the link is no valid URL.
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
