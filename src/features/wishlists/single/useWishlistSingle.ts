import { useRef, useState } from 'react';
import { isPermanentError, type RequestError } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import type { PartListItem } from '@/api/records/parts';
import { refetchQuery } from '@/api/refetchQuery';
import { showError } from '@/api/showErrorBody';
import { wishlistsApi } from '@/api/wishlistsApi';
import { WEBSITE_HOST } from '@/config/constants';
import type { ScreenProps } from '@/navigation/routes';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { useLatestRequest } from '@/ui/useLatestRequest';
import { loadParts } from '../parts/loadParts';
import { reportOpening } from './reportOpening';

/** The wishlist of a screen, with its parts. Nothing is loaded until `load` is called. */
export function useWishlistSingle({ route, navigation }: ScreenProps<'WishlistSingle'>) {
  const { id, url } = route.params;
  const dispatch = useAppDispatch();
  const [wishlistSingle, setWishlistSingle] = useState<Wishlist>();
  const [loaded, setLoaded] = useState<PartListItem[]>();
  const [isLoadingList, setIsLoadingList] = useState(true);
  const [isLoadingParts, setIsLoadingParts] = useState(false);
  /** Whether the list is somebody else's, once that is known. */
  const [isShared, setIsShared] = useState<boolean>();
  const startPartsRequest = useLatestRequest();
  /** Counts how often parts have left the list. */
  const removals = useRef(0);

  const loadLists = async () => {
    const { getWishlists } = wishlistsApi.endpoints;
    return (await dispatch(refetchQuery(getWishlists, { partsLimit: 0 }))).data;
  };
  const findOwner = async (list: Wishlist) => {
    const lists = await loadLists();
    if (!lists) return;
    // The customer's own system list isn't among them while it is empty.
    const isEmptySystemList = list.isSystem && list.partIds.length === 0;
    const isOthers = !isEmptySystemList && !lists.some((own) => own.id === list.id);
    setIsShared(isOthers);
    reportOpening(list, isOthers, url);
  };

  const showLoadError = (error: RequestError | undefined, isQuiet: boolean) => {
    if (!isQuiet) dispatch(showError(error));
  };
  const loadList = async (isQuiet = false): Promise<Wishlist | undefined> => {
    setIsLoadingList(true);
    const { getWishlistSingle } = wishlistsApi.endpoints;
    const known = removals.current;
    const { data: list, error } = await dispatch(refetchQuery(getWishlistSingle, id));
    // The screen has lost focus. It reloads everything on return.
    if (!navigation.isFocused()) return undefined;
    // The response may be older than a removal, and would bring the parts back: load again.
    if (known !== removals.current) return loadList(isQuiet);
    setIsLoadingList(false);
    if (list) {
      setWishlistSingle(list);
      navigation.setParams({ shareUrl: `${WEBSITE_HOST}/wishlist/shared/${list.id}/` });
      void findOwner(list);
    } else if (error && isPermanentError(error)) {
      navigation.popTo('Wishlists');
      dispatch(showErrorText('Wishlist with such ID was not found'));
    } else {
      showLoadError(error, isQuiet);
    }
    return list;
  };
  /** With `isQuiet`, for loads that the customer didn't start, a passing failure shows no error. */
  const load = async (isQuiet = false) => {
    const list = await loadList(isQuiet);
    if (!list) return;
    const isLatest = startPartsRequest();
    setIsLoadingParts(true);
    const { data, error } = await dispatch(loadParts(list));
    if (!isLatest()) return;
    setIsLoadingParts(false);
    if (data) setLoaded(data);
    else showLoadError(error, isQuiet);
  };

  const held = new Set(wishlistSingle?.partIds);
  return {
    wishlistSingle,
    isShared,
    /** The parts of the last response; undefined before the first. */
    loaded,
    parts: loaded?.filter((part) => held.has(part.id)) ?? [],
    isLoadingList,
    isLoadingParts,
    load,
    loadList: () => loadList(),
    /** To be called with the ids of parts that were removed from the list. */
    drop: (partIds: number[]) => {
      removals.current++;
      setWishlistSingle(
        (list) =>
          list && { ...list, partIds: list.partIds.filter((part) => !partIds.includes(part)) },
      );
      void loadLists();
    },
  };
}
