import { LinkEmailModal } from '@/features/account/LinkEmailModal';
import { RechargeModal } from '@/features/account/RechargeModal';
import { SignInModal } from '@/features/account/SignInModal';
import { SearchModal } from '@/features/search/SearchModal';
import { DayPickerDialog } from '@/platform/DayPickerDialog';
import { OfflineModal } from './overlays/OfflineModal';
import { SweetAlert } from './overlays/SweetAlert';

/** The modals that can open above any screen. Each decides itself when to open. */
export function Overlays() {
  return (
    <>
      <OfflineModal />
      <SweetAlert />
      <LinkEmailModal />
      <SearchModal />
      <SignInModal />
      <RechargeModal />
      <DayPickerDialog />
    </>
  );
}
