import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectRechargeModal } from '@/store/searchPointsSlice';
import { lazyComponent } from '@/ui/lazyComponent';

const RechargeSheet = lazyComponent(
  async () => (await import('./points/RechargeSheet')).RechargeSheet,
);

/** The sheet that sells points, over any screen. Its code is loaded when the sheet first opens. */
export function RechargeModal() {
  const { visible } = useAppSelector(selectRechargeModal);
  const [hasOpened, setHasOpened] = useState(false);
  if (visible && !hasOpened) setHasOpened(true);
  return hasOpened && <RechargeSheet />;
}
