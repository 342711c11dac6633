/*
 * Turns a brand's link into a catalogue search and opens the catalogue as a brand page. The
 * filters from query and path are merged and checked first, and a link with nothing to search by
 * leads to the home page. Then the catalogue is prepared, and the brand's details are requested
 * last.
 */
import { isSearchable } from '@/api/catalog/toCatalogueQuery';
import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';
import type { LinkHandler } from '../LinkRow';
import { openHome } from '../openHome';
import { getSearchParam } from './getSearchParam';
import { parseSearchParameters } from './parseSearchParameters';

const scheme = ['filter[brand]', 'filter[category]', 'filter[modification]'] as const;

/** The parts of a brand, perhaps of one category or for one car. */
export const openBrand: LinkHandler = async ({ segments, query }, { dispatch, getState }) => {
  // The path is spread last, so "/brands/3-brakora/?filter[brand]=8" searches for brand 3.
  const searchParams = {
    ...parseSearchParameters(query),
    ...(await dispatch(getSearchParam({ urlParts: segments, scheme })).unwrap()),
  };
  if (!isSearchable(searchParams)) return openHome();

  const [brandId] = searchParams['filter[brand]'] ?? [];
  const { catalog, parts } = getState();
  // Known means that the list of brands has it and that the details held are its own, not those of
  // another brand.
  const isKnown =
    catalog.brands.some(({ id }) => id === brandId) && parts.brandInfo?.id === brandId;

  dispatch(setShouldShowSelectCarModal(true));
  dispatch(prepareCatalogue(searchParams, { pageType: AGGREGATION_PAGE_TYPE.BRAND }));
  // Load the brand only now: `prepareCatalogue` resets the state that holds it.
  if (brandId !== undefined && !isKnown) {
    dispatch(catalogApi.endpoints.getBrandInfo.initiate(brandId, FORCE_REFETCH));
  }
  return { route: 'Catalog', params: { pageType: AGGREGATION_PAGE_TYPE.BRAND } };
};
