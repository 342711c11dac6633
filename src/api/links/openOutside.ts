import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { links } from '@/platform/links';
import { setInitialUrl } from '@/store/coreSlice';
import { toLogText } from '../toLogText';
import type { FollowLink } from './LinkRow';

/** Leaves a link that the app has no screen for to the system. */
export const openOutside: FollowLink = async ({ url }, { dispatch }) => {
  CrashlyticsService.log('Navigate by url (default)');
  try {
    await links.open(url.href);
    dispatch(setInitialUrl(null));
  } catch {
    // The system's own message would hold the whole link.
    CrashlyticsService.recordError(new Error(`Nothing opens ${toLogText(url.href)}`));
  }
  return undefined;
};
