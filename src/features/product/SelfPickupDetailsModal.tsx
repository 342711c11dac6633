import { useImperativeHandle, useState, type Ref } from 'react';
import { PickupPoints } from './selfPickup/PickupPoints';
import { SelfPickupSheet } from './SelfPickupSheet';

export interface SelfPickupDetailsModalHandle {
  /** Shows the points with these ids. */
  openModal: (ids: number[]) => void;
}

/** The sheet that tells where an offer can be collected. */
export function SelfPickupDetailsModal({ ref }: { ref?: Ref<SelfPickupDetailsModalHandle> }) {
  const [isVisible, setIsVisible] = useState(false);
  const [ids, setIds] = useState<number[]>([]);
  const openModal = (newIds: number[]) => {
    setIds(newIds);
    setIsVisible(true);
  };
  useImperativeHandle(ref, () => ({ openModal }));

  return (
    <SelfPickupSheet isVisible={isVisible} onClose={() => setIsVisible(false)}>
      <PickupPoints ids={ids} />
    </SelfPickupSheet>
  );
}
