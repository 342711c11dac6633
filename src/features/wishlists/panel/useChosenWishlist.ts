import { useEffect, useEffectEvent, useState } from 'react';
import type { RequestError } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import type { PartListItem } from '@/api/records/parts';
import { refetchQuery } from '@/api/refetchQuery';
import { showError } from '@/api/showErrorBody';
import { wishlistsApi } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch } from '@/store/hooks';
import { loadParts } from '../parts/loadParts';

interface ShownWishlist {
  list: Wishlist;
  parts: PartListItem[];
}

interface Choice {
  /** The list to load. A new object loads it again, even with the same id. */
  wanted: { id: number };
  isLoading: boolean;
  shown?: ShownWishlist;
}

const loadWishlist =
  (id: number): AppThunk<Promise<{ data?: ShownWishlist; error?: RequestError }>> =>
  async (dispatch) => {
    const { getWishlistSingle } = wishlistsApi.endpoints;
    const { data: list, error } = await dispatch(refetchQuery(getWishlistSingle, id));
    if (!list) return { error };
    const { data: parts, error: partsError } = await dispatch(loadParts(list));
    return parts ? { data: { list, parts } } : { error: partsError };
  };

const getChosenId = ({ wanted, isLoading, shown }: Choice) =>
  isLoading || !shown ? wanted.id : shown.list.id;

/** The chosen wishlist with its parts. If a list can't be loaded, the one before stays. */
export function useChosenWishlist(firstId: number) {
  const dispatch = useAppDispatch();
  const [choice, setChoice] = useState<Choice>({ wanted: { id: firstId }, isLoading: true });
  const { wanted, isLoading, shown } = choice;

  const showLoadError = useEffectEvent((error?: RequestError) => {
    // Show no toast for the first list, which loads by itself: the panel shows that it has failed.
    if (shown) dispatch(showError(error));
  });
  useEffect(() => {
    let isWanted = true;
    void dispatch(loadWishlist(wanted.id)).then(({ data, error }) => {
      if (!isWanted) return;
      setChoice((before) => ({ ...before, isLoading: false, shown: data ?? before.shown }));
      if (!data) showLoadError(error);
    });
    return () => {
      isWanted = false;
    };
  }, [wanted, dispatch]);

  const choose = (id: number) =>
    setChoice((before) => ({ ...before, wanted: { id }, isLoading: true }));
  /** Reloads a list that has changed, unless the customer has chosen another one since. */
  const reload = (id: number) =>
    setChoice((before) =>
      getChosenId(before) === id ? { ...before, wanted: { id }, isLoading: true } : before,
    );
  return { shown, isLoading, chosenId: getChosenId(choice), choose, reload };
}
