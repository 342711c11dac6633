import { useState } from 'react';
import { push } from '@/api/navigationService';
import type { PartListItem } from '@/api/records/parts';
import { useIsUncovered } from '../useIsUncovered';
import { useNextTick } from './useNextTick';

/** Opens the only part of a list. It does so once, so that the customer can go back to the list. */
export function useSingleResult(rows: PartListItem[]): void {
  const isInFront = useIsUncovered();
  const [hasOpened, setHasOpened] = useState(false);
  const [part] = rows;
  useNextTick(isInFront && rows.length === 1 && !hasOpened, () => {
    setHasOpened(true);
    if (part) push('Product', { partId: part.id });
  });
}
