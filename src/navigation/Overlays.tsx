import { LinkEmailModal } from '@/features/account/LinkEmailModal';
import { OfflineModal } from './overlays/OfflineModal';
import { SweetAlert } from './overlays/SweetAlert';

/** What can come up in front of any screen. Each shows itself when its state asks for it. */
export function Overlays() {
  return (
    <>
      <OfflineModal />
      <SweetAlert />
      <LinkEmailModal />
    </>
  );
}
