import { useImperativeHandle, type Ref } from 'react';
import { useSheet } from '@/ui/useSheet';
import { PickupPoints } from './selfPickup/PickupPoints';
import { SelfPickupSheet } from './SelfPickupSheet';

export interface SelfPickupDetailsModalHandle {
  /** Shows the points with these ids. */
  openModal: (ids: number[]) => void;
}

/** The sheet that tells where an offer can be collected. */
export function SelfPickupDetailsModal({ ref }: { ref?: Ref<SelfPickupDetailsModalHandle> }) {
  const { isVisible, content: ids = [], open, close } = useSheet<number[]>();
  useImperativeHandle(ref, () => ({ openModal: open }));
  return (
    <SelfPickupSheet isVisible={isVisible} onClose={close}>
      <PickupPoints ids={ids} />
    </SelfPickupSheet>
  );
}
