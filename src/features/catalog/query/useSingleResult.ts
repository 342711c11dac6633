import { useState } from 'react';
import { push } from '@/api/navigationService';
import type { PartListItem } from '@/api/records/parts';
import { useIsUncovered } from '../useIsUncovered';
import { useNextTick } from './useNextTick';

/** Opens the part of a list that holds no other, once: whoever comes back wants to see the list. */
export function useSingleResult(rows: PartListItem[]): void {
  const isInFront = useIsUncovered();
  const [hasOpened, setHasOpened] = useState(false);
  const [part] = rows;
  useNextTick(isInFront && rows.length === 1 && !hasOpened, () => {
    setHasOpened(true);
    if (part) push('Product', { partId: part.id });
  });
}
