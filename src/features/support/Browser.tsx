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
import { useSite } from './browser/useSite';

/** Every page of the makers' catalogue is asked for with it. */
const HEADERS = { 'Client-App': 'tarvel' };

/** The makers' catalogue of original parts. A part that is chosen there opens in the app. */
export function Browser({ route: { params }, navigation }: ScreenProps<'Browser'>) {
  const dispatch = useAppDispatch();
  const site = useSite({ ...params, isTakenOver: isShopPage, leave: navigation.goBack });
  const isComingBack = isOemRedirect(new URL(site.address));

  const takeOver = (url: URL) => {
    if (!site.stay()) return;
    const chosen = parseOemSelection(url);
    // Without a page of its own the browser would stay behind blank.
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
    // The view itself leaves out what isn't of the web.
    if (!/^https?:/i.test(url)) return true;
    const page = new URL(url);
    if (isShopPage(page)) {
      // The view waits for the answer.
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
