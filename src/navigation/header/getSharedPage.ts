/*
 * Turns a route and the store's state into the title and URL to share. `PageShareIcon` calls it
 * both to decide whether to appear and to get the link on a press, so the two follow the same
 * rules.
 */
import { WEBSITE_HOST } from '@/config/constants';
import type { RootState } from '@/store/rootReducer';
import { getCategoryUrl } from './getCategoryUrl';

interface SharedPage {
  title: string;
  url: string;
}

/** What the header's share icon shares on a route; undefined while it loads, or if there is nothing. */
export function getSharedPage(routeName: string, state: RootState): SharedPage | undefined {
  const { parts, product } = state;
  switch (routeName) {
    case 'Product': {
      if (!product.partInfo) return undefined;
      const { id, name, slug } = product.partInfo;
      return { title: name, url: `${WEBSITE_HOST}/catalog/part-${slug}-${id}/` };
    }
    case 'Catalog':
      return parts.filter_url ? { title: 'Search results', url: parts.filter_url } : undefined;
    case 'CatalogCategories':
      // Category data held during a fetch may belong to the category before, so it isn't offered.
      if (!parts.categoryInfo || parts.categoryInfoFetching) return undefined;
      return { title: 'Category', url: getCategoryUrl(state) };
    default:
      return undefined;
  }
}
