import { useState } from 'react';
import type { PartInStock, PartListItem } from '@/api/records/parts';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { isInStock } from '@/store/isInStock';
import { addWishlistProductToCart } from './addWishlistProductToCart';
import { explainNothingToAdd } from './explainNothingToAdd';

const NONE: ReadonlySet<number> = new Set();

interface WishlistOnShow {
  /** Another one with each load: all marks go then. */
  loaded: unknown;
  shown: PartListItem[];
  /** The parts on show that she has ticked. Without any, all of them are meant. */
  selected?: PartListItem[];
}

/** Buys parts of a list, and marks those that were put into the cart from here. */
export function useWishlistCart({ loaded, shown, selected = [] }: WishlistOnShow) {
  const dispatch = useAppDispatch();
  const [addedIds, setAddedIds] = useState<ReadonlySet<number>>(NONE);
  const [isAdding, setIsAdding] = useState(false);
  const [marked, setMarked] = useState(loaded);
  const forget = () => setAddedIds(NONE);
  if (loaded !== marked) {
    setMarked(loaded);
    forget();
  }

  const isAdded = ({ id }: PartListItem) => addedIds.has(id);
  const meant = selected.length > 0 ? selected : shown;
  const missing = meant.filter(isInStock).filter((part) => !isAdded(part));

  const add = async (parts: PartInStock[]) => {
    setIsAdding(true);
    const added = await dispatch(addWishlistProductToCart(parts)).unwrap();
    setIsAdding(false);
    setAddedIds((before) => new Set([...before, ...added.map(({ id }) => id)]));
  };
  const addAll = () => {
    if (missing.length > 0) {
      void add(missing);
      return;
    }
    const message = explainNothingToAdd({ shown, selected, isAdded });
    dispatch(showTimeoutAlert({ type: 'warning', message }));
  };
  return {
    isAdded,
    isAdding,
    hasNothingToAdd: missing.length === 0,
    add: (part: PartInStock) => void add([part]),
    addAll,
    forget,
  };
}
