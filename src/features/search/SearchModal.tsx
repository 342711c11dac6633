import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectSmartSearchState } from '@/store/selectors';
import { lazyComponent } from '@/ui/lazyComponent';

const importSheet = async () => (await import('./sheet/SearchSheet')).SearchSheet;
const SearchSheet = lazyComponent(importSheet);

/** The search sheet, which can cover any screen. Its code is imported once the app is idle. */
export function SearchModal() {
  const { visible } = useAppSelector(selectSmartSearchState);
  const [wasOpened, setWasOpened] = useState(false);
  if (visible && !wasOpened) setWasOpened(true);
  useEffect(() => {
    const idle = requestIdleCallback(() => void importSheet().catch(() => undefined));
    return () => cancelIdleCallback(idle);
  }, []);
  return wasOpened && <SearchSheet />;
}
