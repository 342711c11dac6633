/*
 * Parses an incoming link, asks the first row whose `matches` accepts it for a target and hands
 * that to `navigateTo`. The order of `linkRows` therefore decides between rows that overlap.
 */
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { LinkRequest } from '../navigateByUrl';
import { closeSideMenu } from './closeSideMenu';
import type { Store } from './LinkRow';
import { linkRows } from './linkRows';
import { navigateTo } from './navigateTo';
import { parseLink } from './parseLink';
import { toLogText } from './toLogText';

/** Finds the row for a link, and shows the screen that it leads to. */
export async function followLink(request: LinkRequest, store: Store): Promise<void> {
  const link = parseLink(request);
  await CrashlyticsService.log(`navigateByUrl start: ${toLogText(link.url.href)}`);
  await CrashlyticsService.log(`params.initial: ${link.initial ? 'yes' : 'no'}`);
  closeSideMenu();

  const row = linkRows.find(({ matches }) => matches(link));
  const target = await row?.follow(link, store);
  // A row that has done its work itself returns undefined, and then no screen is shown from here.
  if (target) store.dispatch(navigateTo(target, link));
}
