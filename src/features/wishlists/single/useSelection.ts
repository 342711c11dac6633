import { useState } from 'react';
import type { PartListItem } from '@/api/records/parts';

const NONE: ReadonlySet<number> = new Set();

/** The parts that are ticked. They stay so when they are out of sight or loaded again. */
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
