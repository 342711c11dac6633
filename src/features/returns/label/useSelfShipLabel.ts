import { useState } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { saveSelfShipLabel } from './saveSelfShipLabel';

/**
 * Saves the labels of returns. `downloadingId` is the return whose label was requested last, until it is
 * saved.
 */
export function useSelfShipLabel() {
  const dispatch = useAppDispatch();
  const [downloadingId, setDownloadingId] = useState<number>();
  const onDownloadSelfShipLabel = async (returnId: number) => {
    setDownloadingId(returnId);
    await dispatch(saveSelfShipLabel(returnId));
    setDownloadingId((id) => (id === returnId ? undefined : id));
  };
  return { downloadingId, onDownloadSelfShipLabel };
}
