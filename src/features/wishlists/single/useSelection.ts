import { useState } from 'react';
import type { WishlistPart } from '@/api/wishlistsApi';

const NONE: ReadonlySet<number> = new Set();

/** The parts that are ticked. They stay so when they are out of sight or loaded again. */
export function useSelection() {
  const [selectedIds, setSelectedIds] = useState(NONE);
  return {
    isSelected: ({ id }: WishlistPart) => selectedIds.has(id),
    select: (ids: number[], areSelected: boolean) =>
      setSelectedIds((before) => {
        const all = new Set(before);
        ids.forEach((id) => (areSelected ? all.add(id) : all.delete(id)));
        return all;
      }),
    reset: () => setSelectedIds(NONE),
  };
}
