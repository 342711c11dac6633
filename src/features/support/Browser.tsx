import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { EVENT_CART_BACK } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { navigateByUrl } from '@/api/navigateByUrl';
import { push } from '@/api/navigationService';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch } from '@/store/hooks';
import {
  decodeFragment,
  isShopPage,
  isOemRedirect,
  parseOemSelection,
  decodePartNumber,
} from './browser/shopPages';
import { SiteView } from './browser/SiteView';
import { useWebsite } from './browser/useWebsite';

/**
 * Sent with every page. The web view sends headers only with its `url`, so `allows` makes each link the new
 * `url`.
 */
const HEADERS = { 'Client-App': 'tarvel' };

/** The OEM catalogue's website. A part that is chosen there opens in the app. */
export function Browser({ route: { params }, navigation }: ScreenProps<'Browser'>) {
  const dispatch = useAppDispatch();
  const site = useWebsite({ ...params, isTakenOver: isShopPage, leave: navigation.goBack });
  const isComingBack = isOemRedirect(new URL(site.address));

  const takeOver = (url: URL) => {
    if (!site.stay()) return;
    const chosen = parseOemSelection(url);
    // If no page has loaded yet, close the browser: it would stay in the history as a blank screen.
    if (chosen?.kind === 'nothing chosen' || !site.hasPage()) navigation.goBack();
    switch (chosen?.kind) {
      case 'part':
        CrashlyticsService.log('navigation_handle_part_id');
        void dispatch(navigateByUrl({ url: url.href }));
        break;
      case 'part number': {
        const { keyword, brand } = chosen;
        void FirebaseService.logEvent('navigation_handle_part_number', { keyword, brand });
        dispatch(prepareCatalogue({ searchQuery: decodePartNumber(keyword) }));
        push('Catalog');
        break;
      }
      case 'nothing chosen':
        void FirebaseService.logEvent(EVENT_CART_BACK);
    }
  };

  const allows = (url: string) => {
    // The web view itself blocks other schemes, such as "tel:".
    if (!/^https?:/i.test(url)) return true;
    const page = new URL(url);
    if (isShopPage(page)) {
      // Navigate in the next tick, as the web view waits for the result of `allows`.
      if (isComingBack || !site.hasPage()) setTimeout(() => takeOver(page));
      return false;
    }
    if (url === site.address) return true;
    const address = decodeFragment(url);
    if (address === url) site.open(url);
    else site.redirect(address);
    return false;
  };

  return (
    <SiteView
      site={site}
      headers={HEADERS}
      allows={allows}
      isRedirecting={isComingBack && site.isLoading}
    />
  );
}
