import { useEffect, useState } from 'react';
import { loadAnew } from '@/api/loadAnew';
import type { Wishlist } from '@/api/records/cart';
import { failureOf } from '@/api/RequestFailure';
import { showFailure } from '@/api/showFailure';
import { wishlistsApi, type WishlistPart } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch } from '@/store/hooks';
import { loadParts } from '../parts/loadParts';

interface ShownWishlist {
  list: Wishlist;
  parts: WishlistPart[];
}

const loadWishlist =
  (id: number): AppThunk<Promise<ShownWishlist | undefined>> =>
  async (dispatch) => {
    const { getWishlistSingle } = wishlistsApi.endpoints;
    const { data: list, error } = await dispatch(loadAnew(getWishlistSingle, id));
    const parts = list ? await dispatch(loadParts(list)) : { error };
    if (list && parts.data) return { list, parts: parts.data };
    dispatch(showFailure(failureOf(parts.error)));
    return undefined;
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
    void dispatch(loadWishlist(wanted.id)).then((loaded) => {
      if (!isWanted) return;
      setAnswered(wanted);
      if (loaded) setShown(loaded);
    });
    return () => {
      isWanted = false;
    };
  }, [wanted, dispatch]);

  const isLoading = answered !== wanted;
  return {
    shown,
    isLoading,
    chosenId: isLoading ? wanted.id : shown?.list.id,
    choose: (id: number) => setWanted({ id }),
  };
}
