import { useState } from 'react';
import type { PartListItem } from '@/api/records/parts';

const NONE: ReadonlySet<number> = new Set();

/** The selected parts. They stay selected on other pages, during a search and after a refetch. */
export function useSelection() {
  const [selectedIds, setSelectedIds] = useState(NONE);
  return {
    isSelected: ({ id }: PartListItem) => selectedIds.has(id),
    select: (ids: number[], areSelected: boolean) =>
      setSelectedIds((before) => {
        const all = new Set(before);
        ids.forEach((id) => (areSelected ? all.add(id) : all.delete(id)));
        return all;
      }),
    reset: () => setSelectedIds(NONE),
  };
}
