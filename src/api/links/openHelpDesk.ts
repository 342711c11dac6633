import { getHelpDeskToken, getSignOnUrl, isHelpDesk } from '@/features/support/helpDesk';
import { clearRoutesFromHistory } from '../navigationService';
import type { FollowLink } from './LinkRow';
import type { Link } from './parseLink';

export const isHelpDeskLink = ({ url }: Link) => isHelpDesk(url);

/** The help desk signs in whoever brings a customer's token, and then shows the page. */
export const openHelpDesk: FollowLink = async ({ url: { href, pathname } }, { dispatch }) => {
  const token = await dispatch(getHelpDeskToken());
  clearRoutesFromHistory(['SupportBrowser']);
  const url = token ? getSignOnUrl(token, pathname) : href;
  return { route: 'SupportBrowser', params: { url } };
};
