/*
 * Gives iOS its own `storePage`, as Metro prefers `.ios.ts` to `.ts`.
 */
import { settings } from '@/config/settings';
import type { StorePage } from './storePage';

export const storePage: StorePage = {
  store: 'the App Store',
  url: `itms-apps://apps.apple.com/app/id${settings.IOS_APP_ID}`,
};
