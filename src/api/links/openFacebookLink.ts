/*
 * Recognises the scheme built from the app's Facebook id and unpacks the address inside the link,
 * which then goes through `navigateByUrl` like a link of its own.
 */
import { settings } from '@/app/settings';
import { links } from '@/platform/links';
import { navigateByUrl } from '../navigateByUrl';
import type { FollowLink } from './LinkRow';
import type { Link } from './parseLink';

export const isFacebookLink = ({ url }: Link) =>
  url.protocol === `fb${settings.FACEBOOK_APP_ID}:` && url.host === 'authorize';

/** Facebook's app brings the real link along. */
export const openFacebookLink: FollowLink = async ({ url }, { dispatch }) => {
  // The parameters follow the `#`, which `slice(1)` drops before they are parsed.
  const target = new URLSearchParams(url.hash.slice(1)).get('target_url');
  if (target) dispatch(navigateByUrl({ url: target }));
  else if (url.hash) await links.open(url.href);
  return undefined;
};
