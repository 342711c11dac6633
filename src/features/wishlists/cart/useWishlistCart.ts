import { useState } from 'react';
import type { PartInStock, PartListItem } from '@/api/records/parts';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { isInStock } from '@/store/isInStock';
import { addWishlistProductToCart } from './addWishlistProductToCart';
import { explainNothingToAdd } from './explainNothingToAdd';

const NONE: ReadonlySet<number> = new Set();

interface Options {
  /** Any value that changes with each load. A change clears the marks of added parts. */
  loaded: unknown;
  shown: PartListItem[];
  /** The selected parts among those shown. If it is empty, `addAll` adds all that are shown. */
  selected?: PartListItem[];
}

/** Adds parts of a wishlist to the cart, and marks the added ones. */
export function useWishlistCart({ loaded, shown, selected = [] }: Options) {
  const dispatch = useAppDispatch();
  const [addedIds, setAddedIds] = useState<ReadonlySet<number>>(NONE);
  const [isAdding, setIsAdding] = useState(false);
  const [lastLoaded, setLastLoaded] = useState(loaded);
  const clearMarks = () => setAddedIds(NONE);
  if (loaded !== lastLoaded) {
    setLastLoaded(loaded);
    clearMarks();
  }

  const isAdded = ({ id }: PartListItem) => addedIds.has(id);
  const candidates = selected.length > 0 ? selected : shown;
  const toAdd = candidates.filter(isInStock).filter((part) => !isAdded(part));

  const add = async (parts: PartInStock[]) => {
    setIsAdding(true);
    const added = await dispatch(addWishlistProductToCart(parts)).unwrap();
    setIsAdding(false);
    setAddedIds((before) => new Set([...before, ...added.map(({ id }) => id)]));
  };
  const addAll = () => {
    if (toAdd.length > 0) {
      void add(toAdd);
      return;
    }
    const message = explainNothingToAdd({ shown, selected, isAdded });
    dispatch(showTimeoutAlert({ type: 'warning', message }));
  };
  return {
    isAdded,
    isAdding,
    hasNothingToAdd: toAdd.length === 0,
    add: (part: PartInStock) => void add([part]),
    addAll,
    clearMarks,
  };
}
