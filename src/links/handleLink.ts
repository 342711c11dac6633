import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { LinkRequest } from '@/api/navigateByUrl';
import { redactUrl } from '@/api/redactUrl';
import { setInitialUrl } from '@/store/coreSlice';
import { closeSideMenu } from './closeSideMenu';
import type { Store } from './LinkRow';
import { linkRows } from './linkRows';
import { navigateTo } from './navigateTo';
import { parseLink } from './parseLink';

/**
 * Finds the row for a link, and shows the screen that it leads to. A link that the app was opened with
 * is kept until the home page is reached, and followed then.
 */
export async function handleLink({ url, initial }: LinkRequest, store: Store): Promise<void> {
  const link = parseLink(url);
  await CrashlyticsService.log(`navigateByUrl start: ${redactUrl(link.url.href)}`);
  await CrashlyticsService.log(`params.initial: ${initial ? 'yes' : 'no'}`);
  closeSideMenu();

  const row = linkRows.find(({ matches }) => matches(link));
  if (initial && !row?.isImmediate) {
    store.dispatch(setInitialUrl(link.url.href));
    return;
  }
  const target = await row?.follow(link, store);
  if (target) store.dispatch(navigateTo(target, link));
}
