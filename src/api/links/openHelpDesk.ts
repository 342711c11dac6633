import { settings } from '@/app/settings';
import { clearRoutesFromHistory } from '../navigationService';
import type { FollowLink } from './LinkRow';
import type { Link } from './parseLink';

const HELP_DESK = `help.${settings.MAIN_DOMAIN}`;

export const isHelpDeskLink = ({ url }: Link) => url.host === HELP_DESK;

/** The help desk signs in whoever brings a customer's token, and then shows the page. */
export const openHelpDesk: FollowLink = ({ url: { href, pathname } }, { getState }) => {
  const { access_token } = getState().user;
  const signIn = `https://${HELP_DESK}/firebase_auth/1.0?token=${access_token}`;
  const url = access_token ? `${signIn}&redirect=${encodeURIComponent(pathname)}` : href;

  clearRoutesFromHistory(['SupportBrowser']);
  return { route: 'SupportBrowser', params: { url } };
};
