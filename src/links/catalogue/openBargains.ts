/*
 * Opens the catalogue for links to damaged parts or best offers, where `kind` decides which of the
 * two flags joins the filters from the link.
 */
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import type { LinkHandler } from '../LinkRow';
import { getSearchParam } from './getSearchParam';
import { parseSearchParameters } from './parseSearchParameters';

const scheme = ['filter[category]', 'filter[modification]'] as const;

/** Damaged parts or best offers, perhaps of one category or for one car. */
export const openBargains =
  (kind: 'filter[damaged]' | 'filter[bestOffer]'): LinkHandler =>
  async ({ segments, query }, { dispatch }) => {
    const fromPath = await dispatch(getSearchParam({ urlParts: segments, scheme })).unwrap();
    // Later spreads win: a filter from the path replaces the same one from the query.
    dispatch(prepareCatalogue({ ...parseSearchParameters(query), ...fromPath, [kind]: 'true' }));
    return { route: 'Catalog' };
  };
