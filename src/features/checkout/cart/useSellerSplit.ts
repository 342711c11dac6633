import { useEffect, useRef, useState } from 'react';
import type { CartOffer } from '@/api/records/cart';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartState } from '@/store/selectors';
import { exceedsStock } from '../steps/getCartChange';
import { updateCartWithStocks } from './updateCartWithStocks';

/** A key that changes with any quantity or stock of the line's part. Each key is tried once. */
function getSplitKey(line: CartOffer, lines: CartOffer[]): string {
  const ofSamePart = lines.filter(({ part }) => part.id === line.part.id);
  const facts = ofSamePart.map(({ id, quantity, stockQuantity }) => [id, quantity, stockQuantity]);
  return JSON.stringify([line.id, facts]);
}

/**
 * Moves the quantity that a line's seller lacks to other sellers, one line at a time, once the cart is
 * priced. The returned function tells whether a line is still to be split.
 */
export function useSellerSplit(): (line: CartOffer) => boolean {
  const dispatch = useAppDispatch();
  const { offers, isFetching } = useAppSelector(selectCartState);
  const [triedKeys, setTriedKeys] = useState<string[]>([]);
  const isPending = (line: CartOffer) =>
    exceedsStock(line) && !triedKeys.includes(getSplitKey(line, offers));

  const next = offers.find(isPending);
  const nextId = next?.id;
  const nextKey = next && getSplitKey(next, offers);
  const isBusy = useRef(false);
  useEffect(() => {
    if (isFetching || isBusy.current || nextId === undefined || nextKey === undefined) return;
    isBusy.current = true;
    void dispatch(updateCartWithStocks(nextId)).then(() => {
      isBusy.current = false;
      setTriedKeys((keys) => [...keys, nextKey]);
    });
  }, [dispatch, isFetching, nextId, nextKey, triedKeys]);
  return isPending;
}
