import { useEffect, useRef, useState } from 'react';
import type { CartOffer } from '@/api/records/cart';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartState } from '@/store/selectors';
import { exceedsStock } from '../steps/getCartChange';
import { updateCartWithStocks } from './updateCartWithStocks';

/** A line's case: it is another one once a quantity or a stock of its part has changed. */
function getCase(line: CartOffer, lines: CartOffer[]): string {
  const ofSamePart = lines.filter(({ part }) => part.id === line.part.id);
  const facts = ofSamePart.map(({ id, quantity, stockQuantity }) => [id, quantity, stockQuantity]);
  return JSON.stringify([line.id, facts]);
}

/**
 * Has other sellers supply what a line's seller lacks, one line at a time, once the cart is priced.
 * Tells of a line whether that is still to be done.
 */
export function useSellerSplit(): (line: CartOffer) => boolean {
  const dispatch = useAppDispatch();
  const { offers, isFetching } = useAppSelector(selectCartState);
  const [settled, setSettled] = useState<string[]>([]);
  const isOpen = (line: CartOffer) =>
    exceedsStock(line) && !settled.includes(getCase(line, offers));

  const next = offers.find(isOpen);
  const nextId = next?.id;
  const nextCase = next && getCase(next, offers);
  const isBusy = useRef(false);
  useEffect(() => {
    if (isFetching || isBusy.current || nextId === undefined || nextCase === undefined) return;
    isBusy.current = true;
    void dispatch(updateCartWithStocks(nextId)).then(() => {
      isBusy.current = false;
      setSettled((known) => [...known, nextCase]);
    });
  }, [dispatch, isFetching, nextId, nextCase, settled]);
  return isOpen;
}
