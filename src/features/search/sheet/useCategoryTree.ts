import { skipToken } from '@reduxjs/toolkit/query';
import { useState } from 'react';
import { catalogApi } from '@/api/catalogApi';
import type { SearchParameters } from '@/api/records/catalogue';
import type { LookwellResult } from '@/api/records/lookwell';
import { getQuestion } from '@/features/vehicles/lookwellReply';
import { buildCategoryTree, findTrail, type CategoryNode } from './categoryTree';
import type { SavedSearch } from './SavedSearch';

const MOST_IN_LIST = 400;

/**
 * The categories as a tree, if the question offers too many for a list. `resumed` restores the car and the
 * opened categories when the customer is back from the catalogue.
 */
export function useCategoryTree(reply?: LookwellResult, resumed?: SavedSearch) {
  const question = reply && getQuestion(reply);
  const isWanted = question?.queryName === 'category' && question.options.length > MOST_IN_LIST;
  const vehicle = resumed?.vehicle;
  const params: SearchParameters = {
    type: ['category'],
    ...(vehicle && { 'filter[modification]': vehicle }),
  };
  const { currentData, isFetching } = catalogApi.useGetAggregationQuery(
    isWanted ? { params } : skipToken,
  );
  const categories = currentData?.category;
  const top =
    isWanted && categories ? buildCategoryTree(question.options, categories, vehicle) : [];

  /** The ids of the opened categories. Each response starts with the top categories again. */
  const [opened, setOpened] = useState<{ result?: object; ids: number[] }>();
  const ids = opened?.result === reply?.result ? opened?.ids : resumed?.trail;
  const trail = findTrail(top, ids ?? []);
  const openTrail = (nodes: CategoryNode[]) =>
    setOpened({ result: reply?.result, ids: nodes.map(({ id }) => id) });

  return {
    isLoading: isWanted && isFetching,
    /** If false, the question is shown as a list. */
    hasCategories: top.length > 0,
    trail,
    /** The subcategories of the last opened category, or the top ones. */
    categories: trail.at(-1)?.children ?? top,
    open: (node: CategoryNode) => openTrail([...trail, node]),
    /** Back to a category of the trail, or to the top ones. */
    goBackTo: (node?: CategoryNode) =>
      openTrail(node ? trail.slice(0, trail.indexOf(node) + 1) : []),
  };
}
