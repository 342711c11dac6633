import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getOtherProductInfo } from '@/api/product/getOtherProductInfo';
import { productWishlistExist } from '@/api/product/productWishlistExist';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { ProductState } from '@/store/productReducer';
import type { RootState } from '@/store/rootReducer';
import { selectUserProfile } from '@/store/selectors';
import { setRecentlyViewedPart } from '../recentlyViewedParts';
import { loadProduct, type ProductArgs } from './loadProduct';
import { syncProductToStore } from './syncProductToStore';

/**
 * Creates a selector for the last known state of one part. The store holds only the focused page's part, but
 * the pages beneath it go on showing theirs.
 */
function createPartSelector(partId: number) {
  let kept: ProductState | undefined;
  return ({ product }: RootState) => {
    const { requestedProduct, partInfo, isFetching, error } = product;
    const isOwn = requestedProduct === partId;
    if (isOwn && (partInfo?.id === partId || isFetching || error)) kept = product;
    return kept;
  };
}

/**
 * Loads a page's part, and loads it again after a sign-in or sign-out. When the page regains focus or the PIN
 * changes, loads only what is missing or outdated.
 */
export function useProduct({ partId, pin }: ProductArgs) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [selectKept] = useState(() => createPartSelector(partId));
  const product = useAppSelector(selectKept);
  const isLoaded = Boolean(product?.partInfo && !product.isFetching);

  const customer = useAuthUser()?.uid ?? null;
  const hasProfile = useAppSelector((state) => Boolean(selectUserProfile(state)));
  // Wait for the profile: the PIN of its shipping address determines the offers.
  const isCustomerKnown = !customer || hasProfile;
  /** Whom the part was loaded for: null for a guest, undefined before the first load. */
  const loadedFor = useRef<string | null>(undefined);

  const load = () => dispatch(loadProduct({ partId, pin }));
  const open = () => {
    setRecentlyViewedPart(partId);
    // The store may hold the part already, even after a restart: load only its offers, cars and wishlists.
    if (isLoaded) dispatch(getOtherProductInfo(partId, pin));
    else load();
  };
  const loadIfNeeded = useEffectEvent(() => {
    const isNew = loadedFor.current === undefined;
    const isOutdated = !isNew && isCustomerKnown && loadedFor.current !== customer;
    if (isNew || isOutdated) loadedFor.current = customer;
    if (isNew) open();
    else if (isOutdated) load();
    else dispatch(syncProductToStore({ partId, pin }, product));
  });
  useEffect(() => {
    if (isFocused) loadIfNeeded();
  }, [isFocused, isLoaded, pin, customer, isCustomerKnown]);

  const wasFocused = useRef(false);
  useEffect(() => {
    if (!isFocused) return;
    // The wishlists may have changed on another screen. On the first focus, they are loaded with the part.
    if (wasFocused.current) void dispatch(productWishlistExist(partId, { showAlert: false }));
    wasFocused.current = true;
  }, [isFocused, partId, dispatch]);

  return { product, load };
}
