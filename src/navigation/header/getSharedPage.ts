import { WEBSITE_HOST } from '@/config/constants';
import type { RootState } from '@/store/rootReducer';
import { getCategoryUrl } from './getCategoryUrl';

interface SharedPage {
  title: string;
  url: string;
}

/** What there is to share of the page that a route shows, once it has loaded. */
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
      if (!parts.categoryInfo || parts.categoryInfoFetching) return undefined;
      return { title: 'Category', url: getCategoryUrl(state) };
    default:
      return undefined;
  }
}
