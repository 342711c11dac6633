import { createTokenRenewal } from '@/api/createTokenRenewal';
import { settings } from '@/config/settings';
import type { AppThunk } from '@/store/AppThunk';

/** The help desk's website, where customers follow their tickets. */
export const HELP_DESK = settings.SUPPORT_URL;

/** Whether the URL is the help desk's. No other site may get a customer's token. */
export const isHelpDesk = ({ host }: URL): boolean => host === new URL(HELP_DESK).host;

/**
 * The URL that signs the customer in to the help desk, and then opens the page at `path`. Don't log it: it
 * contains the token. Leading slashes are reduced to one, as "//" would start the name of another site.
 */
export function getSignOnUrl(token: string, path: string): string {
  const page = encodeURIComponent(path.replace(/^\/+/, '/'));
  return `${HELP_DESK}/firebase_auth/1.0?token=${token}&redirect=${page}`;
}

const renewToken = createTokenRenewal();

/**
 * Resolves to the customer's token, renewed if it is about to expire. Empty for a guest, and undefined if the
 * renewal fails.
 */
export const getHelpDeskToken =
  (): AppThunk<Promise<string | undefined>> => async (dispatch, getState) => {
    const failure = await renewToken({ dispatch, getState });
    return failure ? undefined : (getState().user.access_token ?? '');
  };
