import { useEffect, useState } from 'react';
import { loadAnew } from '@/api/loadAnew';
import type { Wishlist } from '@/api/records/cart';
import { showError } from '@/api/showFailure';
import { wishlistsApi, type WishlistPart } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch } from '@/store/hooks';
import { loadParts } from '../parts/loadParts';

interface ShownWishlist {
  list: Wishlist;
  parts: WishlistPart[];
}

const loadWishlist =
  (id: number): AppThunk<Promise<{ data?: ShownWishlist; error?: unknown }>> =>
  async (dispatch) => {
    const { getWishlistSingle } = wishlistsApi.endpoints;
    const { data: list, error } = await dispatch(loadAnew(getWishlistSingle, id));
    if (!list) return { error };
    const { data: parts, error: partsError } = await dispatch(loadParts(list));
    return parts ? { data: { list, parts } } : { error: partsError };
  };

/** The list that the customer has chosen, with its parts. One that can't be loaded leaves the last. */
export function useChosenWishlist(firstId: number) {
  const dispatch = useAppDispatch();
  // A new record has the list loaded, be it the same one.
  const [wanted, setWanted] = useState({ id: firstId });
  const [answered, setAnswered] = useState<typeof wanted>();
  const [shown, setShown] = useState<ShownWishlist>();

  useEffect(() => {
    let isWanted = true;
    void dispatch(loadWishlist(wanted.id)).then(({ data, error }) => {
      if (!isWanted) return;
      setAnswered(wanted);
      if (data) setShown(data);
      else dispatch(showError(error));
    });
    return () => {
      isWanted = false;
    };
  }, [wanted, dispatch]);

  const isLoading = answered !== wanted;
  return {
    shown,
    isLoading,
    chosenId: isLoading || !shown ? wanted.id : shown.list.id,
    choose: (id: number) => setWanted({ id }),
  };
}
