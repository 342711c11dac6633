import { createTokenRenewal } from '@/api/createTokenRenewal';
import { settings } from '@/config/settings';
import type { AppThunk } from '@/store/AppThunk';

/** The help desk's site, where a customer follows her tickets. */
export const HELP_DESK = settings.SUPPORT_URL;

/** Only this site may be given a customer's token. */
export const isHelpDesk = ({ host }: URL): boolean => host === new URL(HELP_DESK).host;

/**
 * Shows a page of the help desk, and signs her in before. The token is for no log. A path that begins
 * with two slashes would name another site.
 */
export function getSignOnUrl(token: string, path: string): string {
  const page = encodeURIComponent(path.replace(/^\/+/, '/'));
  return `${HELP_DESK}/firebase_auth/1.0?token=${token}&redirect=${page}`;
}

const renewToken = createTokenRenewal();

/**
 * A token that lasts long enough for the help desk to sign the customer in: empty for a guest, and
 * undefined when there is none to be had now.
 */
export const getHelpDeskToken =
  (): AppThunk<Promise<string | undefined>> => async (dispatch, getState) => {
    const failure = await renewToken({ dispatch, getState });
    return failure ? undefined : (getState().user.access_token ?? '');
  };
