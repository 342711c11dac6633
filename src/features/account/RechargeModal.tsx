import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectRechargeModal } from '@/store/searchPointsSlice';
import { lazyComponent } from '@/ui/lazyComponent';

const RechargeSheet = lazyComponent(
  async () => (await import('./points/RechargeSheet')).RechargeSheet,
);

/** The sheet that sells points, over any screen. Its code is loaded when it is first asked for. */
export function RechargeModal() {
  const { visible } = useAppSelector(selectRechargeModal);
  const [wasAsked, setWasAsked] = useState(false);
  if (visible && !wasAsked) setWasAsked(true);
  return wasAsked && <RechargeSheet />;
}
