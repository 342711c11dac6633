/*
 * Combines two queries about a part: the counts of its linked parts, and a paged list of
 * replacements that is requested only if the part turns out to have no supplier. The replacements
 * are returned in the shape of the props of `CrossLinkSlider`.
 */
import { useIsFocused } from '@react-navigation/native';
import { skipToken } from '@reduxjs/toolkit/query';
import { useEffect, useEffectEvent } from 'react';
import { partApi } from '@/api/partApi';
import type { ProductState } from '@/store/productReducer';

/** Loads how many parts are linked to a part and, if nobody offers it, the parts that can replace it. */
export function useCrossLinks(partId: number, product: ProductState) {
  const { mainSupplier, suppliersPin, suppliersFetched } = product;
  const isFocused = useIsFocused();
  // `isCounting` is true only as long as there are no counts, so a refetch leaves the earlier ones
  // in use.
  const { data: counts, isFetching, refetch } = partApi.useGetCrossLinkCountQuery(partId);
  // Lets the effect call the current `refetch` without listing it as a dependency, so that it runs
  // on a change of focus and not whenever the function changes.
  const refetchCounts = useEffectEvent(refetch);
  useEffect(() => {
    if (isFocused) void refetchCounts();
  }, [isFocused]);

  // Before the suppliers are fetched a missing one means nothing yet, and the replacements aren't
  // requested.
  const isUnavailable = suppliersFetched && !mainSupplier;
  // The PIN is part of the query's arguments, so another PIN gets a list of its own.
  const replacements = partApi.useGetReplacementsInfiniteQuery(
    isUnavailable ? { partId, pin: suppliersPin ?? undefined } : skipToken,
  );
  return {
    counts,
    isCounting: isFetching && !counts,
    isUnavailable,
    replacements: {
      products: replacements.data?.pages.flatMap(({ items }) => items) ?? [],
      loading: replacements.isFetching,
      onLoadMore: replacements.hasNextPage ? () => void replacements.fetchNextPage() : undefined,
    },
  };
}
