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
 * A selector that remembers what the store held of one part last: pages lie on top of each other,
 * and the store holds the part of the one in front.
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

/** Keeps a page's part loaded, for its customer and for the place that she has it delivered to. */
export function useProduct({ partId, pin }: ProductArgs) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [selectKept] = useState(() => createPartSelector(partId));
  const product = useAppSelector(selectKept);
  const isLoaded = Boolean(product?.partInfo && !product.isFetching);

  const customer = useAuthUser()?.uid ?? null;
  const hasProfile = useAppSelector((state) => Boolean(selectUserProfile(state)));
  const isCustomerKnown = !customer || hasProfile;
  const loadedFor = useRef<string | null>(undefined);

  const load = () => dispatch(loadProduct({ partId, pin }));
  const open = () => {
    setRecentlyViewedPart(partId);
    // The part that was shown last is there at once, even after a restart, but may be outdated.
    if (isLoaded) dispatch(getOtherProductInfo(partId, pin));
    else load();
  };
  const keepUp = useEffectEvent(() => {
    const isNew = loadedFor.current === undefined;
    const isOutdated = !isNew && isCustomerKnown && loadedFor.current !== customer;
    if (isNew || isOutdated) loadedFor.current = customer;
    if (isNew) open();
    else if (isOutdated) load();
    else dispatch(syncProductToStore({ partId, pin }, product));
  });
  useEffect(() => {
    if (isFocused) keepUp();
  }, [isFocused, isLoaded, pin, customer, isCustomerKnown]);

  const wasInFront = useRef(false);
  useEffect(() => {
    if (!isFocused) return;
    // She may have changed her lists elsewhere. The first time they are asked for with all else.
    if (wasInFront.current) void dispatch(productWishlistExist(partId, { showAlert: false }));
    wasInFront.current = true;
  }, [isFocused, partId, dispatch]);

  return { product, load };
}
